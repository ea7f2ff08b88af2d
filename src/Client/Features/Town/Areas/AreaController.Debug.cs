using System.Globalization;

namespace Velmo;

/// <content>For developers, who want to see a certain scene.</content>
public sealed partial class AreaController
{
    private static readonly int[] Speakers = [1, 6, 11, 22, 21];

    private int balloonIndex;

    /// <summary>Lets the next of five people say who they are, or where; whoever is elsewhere says nothing.</summary>
    public void BalloonText()
    {
        int id = Speakers[balloonIndex];
        string text = balloonIndex % 2 == 0
            ? string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_TEST_NAME"), MasterDataManager.Instance.GetMasterGameCharacter(id)?.firstName ?? "")
            : string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_TEST_PLACE"), MasterDataManager.Instance.GetMasterArea(CurrentAreaId)?.name ?? "");
        balloonIndex = (balloonIndex + 1) % Speakers.Length;
        if (spawnCharacters.ContainsKey(id)) TalkBalloonController.Show(id, text);
    }

    /// <summary>Lets nothing but this scene play in its area, from the next time that the area is loaded.</summary>
    public void DebugActionSet(int actionSetId)
    {
        if (MasterDataManager.Instance.GetMasterActionSet(actionSetId) is not { } master) return;
        if (!UserAreaMap.TryGetValue(master.areaId, out UserArea? area)) UserAreaMap[master.areaId] = area = new UserArea { areaId = master.areaId };
        area.actionSets = [new UserActionSet(master.id, UserActionSet.ACTION_SET_STATUS_ALREADY_READ)];
        areaItemController.CreatePutAreaItemDictionary(UserAreaMap);
    }
}
