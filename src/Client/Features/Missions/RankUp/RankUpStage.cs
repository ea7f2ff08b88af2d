/*
 * Celebrates a character's new challenge stage in a picture filled before it is shown.
 */
namespace Velmo;

public sealed class RankUpStage : RankUpOverlay
{
    [Part] private readonly RankUpStageEffect rankUpEffect = null!;

    public async Task Setup(ScreenLayerChallengeLiveStageUp.ViewData viewData)
    {
        rankUpEffect.Setup(viewData);
        await Show(rankUpEffect);
    }

    /// <summary>
    /// Runs at creation, and in OnClickButton before OnClose is raised.
    /// </summary>
    protected override void HideAll() => rankUpEffect.SceneObject.SetActive(false);
}
