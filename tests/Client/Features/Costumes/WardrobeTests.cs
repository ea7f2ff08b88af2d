namespace Velmo.Client.Tests;

/// <summary>Somebody in front of all that they have: stage clothes, and a jacket in four colours.</summary>
public class WardrobeTests : ServedTest
{
    [Fact]
    public void Another_colour_is_worn_after_one_call_and_the_worn_one_needs_none()
    {
        using PlayedGame game = Open("LiveCostumeSelect");
        game.UntilSeen("Ada's stage clothes");
        game.Until(() => game.FindAll<UIParts3DCharacterViewer>().Single().CurrentStatus == UIParts3DViewerBase.Status.Show);
        TakeLog();
        game.Tap("Colours");
        game.Wait(0.5);
        game.Tap("Wear it");
        game.UntilSeen("Colours");
        Assert.DoesNotContain(TakeLog(), static call => call.StartsWith("PUT", StringComparison.Ordinal));

        Choose(game, "Rehearsal Jacket");
        game.Tap("Colours");
        game.UntilSeen("Rose");
        game.Wait(0.5);
        game.Tap("Rose");
        game.Tap("Wear it");
        game.UntilSeen("The new costume fits.");
        Assert.Single(TakeLog(), static call => call.StartsWith("PUT", StringComparison.Ordinal));
        Assert.Equal(12102, UserDataManager.Instance.GetCharacterCostume3D(21, UnitNames.Vokari)!.bodyCostume3dId);

        // The way back out of the colours leads to the designs, and leaves nothing when the screen goes.
        game.Tap("OK");
        game.Wait(0.5);
        game.Tap("Colours");
        game.Wait(0.5);
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Colours");
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveTop);
        game.Until(() => !game.FindAll<ScreenLayerLiveCostumeSelect>().Any());
        game.Wait(0.5);
        Assert.Empty(game.FindAll<ModelRenderStudioBase>(includeInactive: true));
        Assert.Contains(12101, ReadHistoryData.LoadFromStorage().Costume3dIds!);
    }

    private static void Choose(PlayedGame game, string design)
    {
        game.FindAll<CostumeSelectCell>().First(it => it.Data.DefautCostume.name == design).OnClickCell();
        game.UntilSeen(design);
    }
}
