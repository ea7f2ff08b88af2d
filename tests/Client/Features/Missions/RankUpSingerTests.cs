/*
 * Opens each page for a higher rank and polls the scene until the viewer below RankUpSinger has a
 * character, then compares its unit and singer with the expected ones.
 */
namespace Velmo.Client.Tests;

/// <summary>In front of the real server.</summary>
public sealed class RankUpSingerTests : ServedTest
{
    [Theory]
    [InlineData("CharacterRankUp", UnitType.mastnine, 1)]
    [InlineData("UnitRankUpDialog", UnitType.cableseven, null)]
    public void Whom_a_higher_rank_concerns_stands_in_it(string page, UnitType unit, int? singer)
    {
        using PlayedGame game = Open(page);
        UIPartsModel2DCharacterViewer? viewer = null;
        game.Until(() => (viewer = ScreenManager.Instance.SceneObject.GetComponentInChildren<RankUpSinger>()?.GetComponentInChildren<UIPartsModel2DCharacterViewer>()) is { CharacterId: > 0 });
        // Without an expected singer the viewer's own id is compared with itself, so only the unit
        // decides.
        Assert.Equal((unit, singer ?? viewer!.CharacterId), (viewer!.UnitType, viewer.CharacterId));
    }
}
