namespace Velmo;

/// <summary>The pages of a draw's banner, as its bundle lists them: one template a line.</summary>
public sealed record GachaAsset(string[] screens)
{
    public const string FileName = "GachaData";

    public static GachaAsset Load(string bundleName) => AssetBundleUtility.LoadAsset<TextAsset>(bundleName, FileName) is { } file
        ? new GachaAsset(file.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        : throw new FileNotFoundException($"{bundleName} has no {FileName}");
}
