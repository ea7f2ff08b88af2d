namespace Velmo;

/// <summary>How many boosts the player has and will have, and a warning when some would get lost.</summary>
public sealed class BoostChange : Component
{
    [Part] private readonly UIPartsNumberChanger numberChanger = null!;
    [Part] private readonly SceneObject warningMessage = null!;

    /// <summary>As many as anybody can hold.</summary>
    public static int Most => MasterDataManager.Instance.GetMasterConfigToInt(MasterConfig.BOOST_MAX_COUNT);

    public static int Current => UserDataManager.Instance.CurrentBoost;

    /// <returns>Whether there will be more than now.</returns>
    public bool Show(int gain)
    {
        int after = Math.Max(Current, Math.Min(Current + gain, Most));
        numberChanger.SetUp(Current, after);
        warningMessage.SetActive(Current >= Most || Current + gain > Most);
        return after > Current;
    }
}
