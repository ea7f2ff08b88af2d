using System.Collections;

namespace Velmo;

/// <summary>Loads all that a person is made of: layers, pictures, springs, and how they idle.</summary>
public sealed class Model2DModelLoader(string keyCode) : Model2DLoaderBase(keyCode)
{
    /// <summary>Eyes are painted three times as large as most screens show them.</summary>
    private const int MipmapLevels = 2;

    private PuppetPose? pose;

    public Model2DBuildModelData? BuildData { get; private set; }

    public PuppetModel? ModelAsset { get; private set; }

    public TextAsset? PhysicsAsset { get; private set; }

    public TextAsset? UserDataAsset { get; private set; }

    /// <summary>One for each name in the record; none where a picture is missing.</summary>
    public Texture?[]? Textures { get; private set; }

    /// <summary>The first of the additional motions.</summary>
    public Clip? Idling { get; private set; }

    protected override string RecordName => Model2DBuildModelData.FileName;

    /// <summary>For one person. None when there are no layers.</summary>
    public PuppetPose? TakePose()
    {
        PuppetPose? taken = pose ?? (ModelAsset is null ? null : Bend(ModelAsset, PhysicsAsset));
        pose = null;
        return taken;
    }

    /// <summary>All but the layers may be missing: whoever lacks a picture or springs still stands there.</summary>
    protected override IEnumerable Read(TextAsset? record, Model2DFiles files, string name)
    {
        Forget();
        if (ReadRecord<Model2DBuildModelData>(record) is not { } data)
        {
            Fail("Load Model2D BuildData Error:{0}", name);
            yield break;
        }

        PuppetModel? model = null;
        yield return files.Load<PuppetModel>(data.ModelFileName, it => model = it);
        if (model is null)
        {
            Fail("LoadModel Error:{0}", files.NameOf(data.ModelFileName));
            yield break;
        }

        var textures = new Texture?[data.TextureNames.Length];
        for (int i = 0; i < textures.Length; i++)
        {
            Texture? texture = null;
            yield return files.Load<Texture>(data.TextureNames[i], it => texture = it);
            textures[i] = OrError(texture, "LoadTexture Error:{0}", data.TextureNames[i]);
            if (texture is null) continue;
            texture.MipmapLevels = MipmapLevels;
            // It goes to the graphics card in parts, so that no frame waits when the person is first shown.
            if (files.IsAsync) yield return GameLoop.Current.Graphics.Upload(texture);
        }

        TextAsset? physics = null, userData = null;
        Clip? idling = null;
        if (data.PhysicsFileName.Length > 0)
        {
            yield return files.Load<TextAsset>(data.PhysicsFileName, it => physics = it);
            OrError(physics, "LoadPhysics Error:{0}", data.PhysicsFileName);
        }

        if (data.UserDataFileName.Length > 0)
        {
            yield return files.Load<TextAsset>(data.UserDataFileName, it => userData = it);
            OrError(userData, "LoadUserData Error:{0}", data.UserDataFileName);
        }

        if (data.AdditionalMotionData.Length > 0)
        {
            string clip = data.AdditionalMotionData[0].ClipAssetName + ClipFile.Extension;
            yield return files.Load<Clip>(clip, it => idling = it);
            OrError(idling, "LoadMotion Error:{0}", clip);
        }

        if (files.IsAsync)
        {
            // The first bending of so many layers would take a large part of a frame.
            Task<PuppetPose> bending = OtherThreads.Do(() => Bend(model, physics));
            while (!bending.IsCompleted) yield return null;
            if (bending.IsCompletedSuccessfully) pose = bending.Result;
        }

        BuildData = data;
        (ModelAsset, PhysicsAsset, UserDataAsset, Textures, Idling) = (model, physics, userData, textures, idling);
        Succeed();

        T? OrError<T>(T? asset, string message, string file) where T : class
        {
            if (asset is null) LogUtility.LogError(message, files.NameOf(file));
            return asset;
        }
    }

    protected override void Unload()
    {
        foreach (object? asset in (object?[])[ModelAsset, PhysicsAsset, UserDataAsset, Idling, .. Textures ?? []])
            if (asset is not null) Resources.Unload(asset);
    }

    protected override void Forget()
    {
        BuildData = null;
        pose = null;
        (ModelAsset, PhysicsAsset, UserDataAsset, Textures, Idling) = (null, null, null, null, null);
    }

    private static PuppetPose Bend(PuppetModel model, TextAsset? physics)
    {
        var pose = new PuppetPose(model);
        if (ReadRecord<PuppetSprings>(physics) is { } springs) pose.SetSprings(springs);
        return pose;
    }
}
