/*
 * Checks how newly achieved missions are announced. Achieve updates the user data as an answer
 * from the server would, and Tell makes the notice layer show what has gathered and returns the
 * texts of its cells.
 */
namespace Velmo.Client.Tests;

public class InsertNotiTests : ScreenTest
{
    /// <summary>
    /// Achieved before the notice screen is added, so it must not be announced.
    /// </summary>
    private const int Old = 9;

    [Fact]
    public void New_missions_are_told_once_and_many_of_them_are_counted()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        // Missions 6 to 9 share the sentence "Mission 6", which lets two of them be achieved with
        // one text.
        MasterDataManager.Instance.Data.normalMissions = Enumerable.Range(1, 9).ToDictionary(static it => it, static it => new MasterNormalMission { id = it, sentence = $"Mission {Math.Min(it, 6)}" });
        Achieve(Old);
        Manager.AddScreen(MenuScreenType.InsertNoti);
        Step(20);
        var notices = Manager.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti)!;
        Assert.Equal("", Tell());

        Achieve(Old, 1, 2);
        // Both updates come before the notices are shown. Five are new: three are named, two
        // counted.
        Achieve(Old, 1, 2, 3, 4, 5);
        Assert.Equal("Mission 1, Mission 2, Mission 3, and 2 more", Tell());
        Achieve(Old, 1, 2, 3, 4, 5, 6, 7);
        // Gives the earlier notices time to go, so that only the new text is read. Missions 6 and
        // 7 have the same sentence and make one notice.
        Step(300);
        Assert.Equal("Mission 6", Tell());

        string Tell()
        {
            notices.Execute();
            Step(30);
            // After 30 steps a cell must have arrived, with no offset left from its movement.
            Assert.All(
                notices.SceneObject.GetComponentsInChildren<InsertNotiCell>(),
                static cell => Assert.Equal(Vector3.Zero, cell.SceneObject.FindByPath("inTweenPos/outTweenPos")!.Transform.LocalPosition));
            return string.Join(", ", notices.SceneObject.GetComponentsInChildren<CustomText>().Select(static it => it.Content));
        }
    }

    /// <summary>
    /// The ids are the full list of achieved missions, not just the new ones, so earlier ones have
    /// to be passed again.
    /// </summary>
    private static void Achieve(params int[] missions) =>
        UserDataManager.Instance.UpdateAll(new UserDataAll { userNormalMissions = [new UserNormalMission { normalMissionType = "", achievedMissionIds = missions }] });
}
