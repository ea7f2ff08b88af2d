/*
 * Plays the experience animation with a made-up response. OnMenuReady adds the screen and leaves
 * the rest to Talk, which waits for it, builds one result for each unit of the talkers, and then
 * sets up and starts the layer. Gain makes the numbers.
 */
namespace Velmo;

/// <summary>What a talk of three people brings: jewels, and experience for two units. One of them reaches a new rank.</summary>
public sealed class AreaExpAnimationPage : MenuPage
{
    private static readonly int[] talkers = [13, 14, 3];

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.AreaExpAnimation);
        Talk().Forget();
    }

    private async Task Talk()
    {
        await Frames.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.AreaExpAnimation));
        MasterDataManager master = MasterDataManager.Instance;
        // Several talkers may share a unit, so Distinct leaves one entry for each. The unit of the
        // first talker gets index 0, which Gain lifts a rank.
        string?[] units = [.. talkers.Select(id => master.GetMasterGameCharacter(master.GetMasterCharacter2D(id)!.characterId)!.unit).Distinct()];
        var response = new UserActionSetResponse { unitExpResults = [.. units.Select((unit, i) => new UnitUpdateExpResult { unit = unit, expResult = Gain(i) })] };
        var shown = ScreenManager.Instance.GetLayerComponent<ScreenLayerAreaExpAnimation>(MenuScreenType.AreaExpAnimation)!;
        shown.Setup(response, new MasterActionSet { characterIds = talkers }, Transform.TransformPoint(new Vector3(200, -160, 0)));
        shown.DequeueAndPlay();
    }

    private static UpdateExpResult Gain(int unit)
    {
        int next = LevelUtility.GetNeedsLvUpExp(MasterLevel.LEVEL_TYPE_UNIT, 2);
        // If 100 are needed, unit 0 goes from 96 to 106 and reaches level 2, while the other goes
        // from 33 to 43 and stays at 1.
        int before = unit == 0 ? next - 4 : next / 3;
        return new UpdateExpResult { beforeTotalExp = before, afterTotalExp = before + 10, beforeLevel = 1, afterLevel = before + 10 >= next ? 2 : 1 };
    }
}
