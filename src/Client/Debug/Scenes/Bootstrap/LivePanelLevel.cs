namespace Velmo;

/// <summary>A difficulty that can be chosen.</summary>
public sealed class LivePanelLevel : Component
{
    [Part] private readonly UIPartsMusicLevelUnit unit = null!;
    [Part] private readonly SceneObject mark = null!;

    /// <param name="chosen">Such as "expert".</param>
    public void Show(MasterMusicDifficulty chart, string chosen)
    {
        unit.Setup(chart.musicDifficulty!, chart.playLevel);
        mark.SetActive(chart.musicDifficulty == chosen);
    }
}
