namespace Velmo;

/// <summary>A dialog about the first draw.</summary>
public abstract class GachaDialogPage : DialogPage
{
    protected static MasterGacha Gacha => MasterDataManager.Instance.GetMasterGachaMap()!.Values.First();

    /// <summary>One that brings clothes.</summary>
    protected static int Card => MasterDataManager.Instance.GetMasterCardCostume3DList() is [{ } first, ..] ? first.cardId : 1;
}

