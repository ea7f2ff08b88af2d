using System.Globalization;

namespace Velmo;

/// <summary>Titles make decks stronger. Those of one group are the steps of a ladder, and their levels count on.</summary>
public static class HonorUtility
{
    private const string HONOR_IMAGE_PATH = "UI/UIParts/UIPartsHonorImage";
    private const string HONOR_IMAGE_NOTHING_PATH = "UI/UIParts/UIPartsHonorImageNothing";

    private static MasterDataManager Master => MasterDataManager.Instance;

    public static UIPartsHonorImage CreateHonorImage(
        MasterHonor master, int level, HonorSlot slot, SceneObject parent, UIPartsHonorImage.Size size, bool emitEffect)
    {
        UIPartsHonorImage image = Templates.Create(HONOR_IMAGE_PATH, parent).GetComponent<UIPartsHonorImage>()!;
        image.Setup(master, level, slot, size, emitEffect);
        return image;
    }

    /// <param name="isText">Whether it says that there is none.</param>
    public static UIPartsHonorImage CreateHonorNothing(SceneObject parent, HonorSlot slot, bool isText, UIPartsHonorImage.Size size)
    {
        UIPartsHonorImage image = Templates.Create(HONOR_IMAGE_NOTHING_PATH, parent).GetComponent<UIPartsHonorImage>()!;
        image.SetupSlot(slot);
        image.SetSize(size);
        if (!isText) image.SceneObject.FindByPath("body/CustomText")?.SetActive(false);
        return image;
    }

    /// <summary>What all titles of the player add to a deck.</summary>
    public static int GetTotalPowerBuff() => UserDataManager.Instance.HonorPower;

    public static int GetTotalPowerBuff(UserHonor[]? userHonors) =>
        (userHonors ?? []).Sum(static honor => Master.GetMasterHonor(honor.honorId)?.GetBonus(honor.level) ?? 0);

    /// <summary>The level counted from the lowest title of its group; 0 for a title without levels.</summary>
    public static int GetHonorLevel(int id, int level)
    {
        if (Master.GetMasterHonor(id) is not { ExistsLevels: true } honor) return 0;
        return level + Master.GetMasterHonorMap()!.Values
            .Where(it => it.groupId == honor.groupId && it.Rarity < honor.Rarity && it.ExistsLevels)
            .Sum(static it => it.levels!.Length);
    }

    /// <summary>The name and the level of a title that somebody gets.</summary>
    public static string GetHonorNameStr(MasterHonor honor, int level) =>
        string.Format(CultureInfo.InvariantCulture, WordingManager.Get("WORD_HONOR_GET_HOLDER"), honor.name) + GetHonorLevelStr(honor.id, level);

    /// <summary>Empty for a title without levels.</summary>
    public static string GetHonorLevelStr(int id, int level) =>
        GetHonorLevel(id, level) is var shown and not 0 ? string.Format(CultureInfo.InvariantCulture, WordingManager.Get("WORD_HONOR_RANK"), shown) : "";
}
