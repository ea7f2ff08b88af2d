namespace Velmo;

/// <content>For developers, who want to see a certain scene.</content>
public sealed partial class AreaController
{
    /// <summary>Lets nothing but this scene play in its area, from the next time that the area is loaded.</summary>
    public void DebugActionSet(int actionSetId)
    {
        if (MasterDataManager.Instance.GetMasterActionSet(actionSetId) is not { } master) return;
        if (!UserAreaMap.TryGetValue(master.areaId, out UserArea? area)) UserAreaMap[master.areaId] = area = new UserArea { areaId = master.areaId };
        area.actionSets = [new UserActionSet(master.id, UserActionSet.ACTION_SET_STATUS_ALREADY_READ)];
        areaItemController.CreatePutAreaItemDictionary(UserAreaMap);
    }
}
