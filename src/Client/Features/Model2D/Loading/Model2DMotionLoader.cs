using System.Collections;

namespace Velmo;

/// <summary>Loads the motions of a person: all that the record names, or the bundle alone, from which a model then takes one by one.</summary>
public sealed class Model2DMotionLoader(string keyCode) : Model2DLoaderBase(keyCode)
{
    private readonly Dictionary<Model2DBuildMotion, Clip> clips = [];

    public Model2DBuildMotionData? BuildData { get; private set; }

    public IReadOnlyList<Model2DBuildMotion>? Motions => BuildData?.Motions;

    public IReadOnlyList<Model2DBuildMotion>? Facials => BuildData?.Facials;

    public IReadOnlyList<Model2DBuildMotion>? Arms => BuildData?.Arms;

    public IReadOnlyList<Model2DBuildMotion>? Poses => BuildData?.Poses;

    protected override string RecordName => Model2DBuildMotionData.FileName;

    public void LoadAssetBundleSimple(string assetBundleName) =>
        LoadNow(ReadBundle(assetBundleName, isAsync: false, withRecord: false, "LoadAssetBundle Error:{0}"));

    public IEnumerator LoadAssetBundleSimpleAsync(string assetBundleName) =>
        LoadOverFrames(ReadBundle(assetBundleName, isAsync: true, withRecord: false, "LoadAssetBundleAsync Error:{0}"));

    /// <summary>Of a motion or face in the record. Arms and poses are not loaded.</summary>
    public Clip? ClipOf(Model2DBuildMotion motion) => clips.GetValueOrDefault(motion);

    protected override IEnumerable Read(TextAsset? record, Model2DFiles files, string name)
    {
        Forget();
        if (ReadRecord<Model2DBuildMotionData>(record) is not { } data)
        {
            Fail("Load Model2D BuildMotionData Error:{0}", name);
            yield break;
        }

        // All are asked for at once, and nobody waits for what has come: each would take a frame.
        Model2DBuildMotion[] motions = [.. data.Motions, .. data.Facials];
        var found = new Clip?[motions.Length];
        object?[] waits = [.. motions.Select((motion, i) => files.Load<Clip>(motion.ClipAssetName + ClipFile.Extension, clip => found[i] = clip))];
        for (int i = 0; i < waits.Length; i++)
            if (found[i] is null && waits[i] is { } wait) yield return wait;

        for (int i = 0; i < motions.Length; i++)
        {
            if (found[i] is { } clip) clips[motions[i]] = clip;
            else LogUtility.LogError("LoadMotion Error:{0}", files.NameOf(motions[i].ClipAssetName));
        }

        BuildData = data;
        Succeed();
    }

    protected override void Unload()
    {
        foreach (Clip clip in clips.Values) Resources.Unload(clip);
    }

    protected override void Forget()
    {
        BuildData = null;
        clips.Clear();
    }
}
