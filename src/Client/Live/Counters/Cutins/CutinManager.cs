namespace Velmo;

/// <summary>Lets two cards cheer whenever the combo reaches another tenth of the chart.</summary>
public sealed class CutinManager : Component
{
    private const float ComboCutinRate = 10;

    [Part] private readonly CutinView cutinView = null!;

    private readonly Queue<CutinData> comboCutinQueue = [];
    private readonly int[] comboCutinThreshold = new int[(int)MathF.Round(100 / ComboCutinRate) - 1];
    private CutinData[] cutins = [];
    private int currentCombo;

    /// <param name="isEnableCutIn">The player may have turned them off; then nothing is loaded.</param>
    public void Setup(LiveBootDataBase bootData, bool isEnableCutIn)
    {
        cutins = isEnableCutIn ? bootData.LiveEventData.Cutins : [];
        cutinView.Setup(bootData.BundleBuildData.CutinDelayTime / 1000f);
        Clear();
    }

    /// <summary>95 judgements give the marks 10, 19, 28, 38, 48, 57, 66, 76 and 86.</summary>
    public void SetupScore(LiveScore score)
    {
        float sum = 0;
        for (int i = 0; i < comboCutinThreshold.Length; i++)
        {
            sum += score.totalComboCount / (100 / ComboCutinRate);
            comboCutinThreshold[i] = (int)MathF.Round(sum);
        }
    }

    public void Load()
    {
        if (cutins.Length > 0) cutinView.Load(cutins);
    }

    /// <summary>A combo that breaks and climbs to a mark again plays the next one.</summary>
    public void PlayCombo(LiveScore score)
    {
        if (comboCutinQueue.Count == 0) return;
        bool isMark = Array.IndexOf(comboCutinThreshold, score.combo) >= 0;
        if (isMark && score.combo != currentCombo) cutinView.Execute(comboCutinQueue.Dequeue());
        currentCombo = score.combo;
    }

    public void Clear()
    {
        cutinView.Clear();
        comboCutinQueue.Clear();
        foreach (CutinData cutin in cutins) comboCutinQueue.Enqueue(cutin);
        currentCombo = 0;
    }
}
