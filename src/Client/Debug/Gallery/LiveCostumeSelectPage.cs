namespace Velmo;

/// <summary>The wardrobe of somebody who has most to wear.</summary>
public sealed class LiveCostumeSelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        int richest = MasterDataManager.Instance.GetMasterCostume3DMap()!.Values.CountBy(static it => it.characterId).MaxBy(static it => it.Value).Key;
        Open(MenuScreenType.LiveCostumeSelect, new ScreenLayerLiveCostumeSelect.BootData(richest, UnitType.none));
    }
}
