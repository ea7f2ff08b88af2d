using System.Globalization;

namespace Velmo;

/// <summary>Singers in a line of text.</summary>
public static class SingerNames
{
    private const int Most = 4;

    public static string Of(MasterGameCharacter? singer) => (singer?.firstName ?? "").Trim();

    /// <summary>As far as there is room for them, and how many more there are.</summary>
    public static string List(IEnumerable<int> characterIds)
    {
        string[] names = [.. characterIds.Select(MasterDataManager.Instance.GetMasterGameCharacter).Where(static it => it is not null).Select(Of)];
        return names.Length <= Most
            ? string.Join(", ", names)
            : string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_SINGERS_AND_MORE"), string.Join(", ", names[..Most]), names.Length - Most);
    }
}
