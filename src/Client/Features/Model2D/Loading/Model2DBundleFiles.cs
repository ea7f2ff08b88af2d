namespace Velmo;

/// <summary>Files of an opened bundle. Folders in their names do not count there.</summary>
internal sealed class Model2DBundleFiles(AssetBundleLoader bundle, bool isAsync) : Model2DFiles(isAsync)
{
    public override object? Load<T>(string file, Action<T?> onLoaded) where T : class
    {
        if (IsAsync)
        {
            bundle.LoadResourceAsync(NameOf(file), onLoaded);
            return bundle.WaitForLoadedResource();
        }

        onLoaded(bundle.LoadResource<T>(NameOf(file)));
        return null;
    }

    public override string NameOf(string file) => Path.GetFileName(file);
}
