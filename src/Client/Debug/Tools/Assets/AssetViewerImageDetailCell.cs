/*
 * Shows one picture of a bundle at a time and steps through the rest. SetUp opens the bundle only
 * to read its picture names into files and picks the starting index; Turn moves that index, and
 * LoadImage shows whatever it points at. Until SetUp has its names, files is empty and Turn does
 * nothing.
 */
namespace Velmo;

/// <summary>A picture in full size, and the others of its bundle behind it.</summary>
public sealed class AssetViewerImageDetailCell : Component
{
    [Part] private readonly AssetPicture picture = null!;
    [Part] private readonly Text nameText = null!;
    private string bundleName = "";
    private string[] files = [];
    private int index;

    /// <param name="firstFile">One that the bundle lacks, or none, begins with its first picture.</param>
    public async void SetUp(string bundle, string firstFile)
    {
        (bundleName, nameText.Content) = (bundle, "");
        using BundleReader? reader = await BundleReader.OpenAsync(bundle);
        files = AssetPicture.NamesIn(reader?.Assets);
        if (files.Length == 0) LogUtility.LogError("Error {0}", bundle);
        // Opening takes time, and the viewer may have been closed meanwhile.
        if (!this.IsAlive()) return;
        if (files.Length == 0)
        {
            Close();
            return;
        }

        // Extensions are ignored on both sides; no match gives -1, which becomes 0.
        index = Math.Max(0, Array.FindIndex(files, file => NameOf(file) == NameOf(firstFile)));
        LoadImage();
    }

    /// <summary>Behind the last one comes the first.</summary>
    public void Turn(int by)
    {
        if (files.Length < 2) return;
        // Adding the length keeps a step back from going negative: of 5 files, 0 - 1 + 5 gives 4.
        index = (index + by + files.Length) % files.Length;
        LoadImage();
    }

    public void Close() => SceneObject.Destroy();

    protected override void OnCreated() => WayBack.Front = SceneObject;

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape)) Close();
        if (Input.WentDown(Key.Right)) Turn(1);
        if (Input.WentDown(Key.Left)) Turn(-1);
    }

    private static string NameOf(string file) => Path.GetFileNameWithoutExtension(file);

    private void LoadImage()
    {
        nameText.WriteShort($"{bundleName}   {NameOf(files[index])}   {index + 1}/{files.Length}");
        picture.Show(bundleName, files[index]);
    }
}
