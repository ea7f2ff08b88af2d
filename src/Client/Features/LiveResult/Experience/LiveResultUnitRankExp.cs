/*
 * Runs a unit's gauge by the unit level table: Setup loads the logo and the start values, the
 * inherited counter moves the level, and PlayLogoScale grows the logo.
 */
namespace Velmo;

public sealed class LiveResultUnitRankExp : LiveResultExpCounter
{
    private const int RankFontSize = 36;

    [Part] private readonly UnitLogoLoader unitLogoLoader = null!;
    [Part] private readonly CustomText rankText = null!;
    [Part] private readonly TweenScale logoScale = null!;

    public void Setup(UnitUpdateExpResult result)
    {
        unitLogoLoader.Load(result.UnitType, UnitLogoLoader.Size.S, UnitLogoLoader.Shape.Outline);
        Setup(MasterLevel.LEVEL_TYPE_UNIT, LevelUtility.GetLvMax(MasterLevel.LEVEL_TYPE_UNIT), result.expResult);
        // Puts the logo at the tween's start, from where PlayLogoScale plays it or jumps to its
        // end.
        logoScale.ToTween(0);
    }

    /// <summary>The logo of a unit that has gained something.</summary>
    public void PlayLogoScale(bool skip)
    {
        // A unit without gain keeps its logo as Setup left it.
        if (!HasGained) return;
        if (skip) logoScale.ToTween(1);
        else logoScale.Play(TweenBase.PlayDirection.Forward);
    }

    protected override void ShowLevel() => rankText.SetWordingText("MSG_RANK_FORMAT", RankFontSize, LvNow, LvMax);
}
