using System.Collections;

namespace Velmo;

/// <summary>
/// Paints one small figure into a picture for flat screens. Everybody is a copy of one base model in pictures of their own; that model stays
/// until the title frees it.
/// </summary>
public sealed class SkeletonRenderStudio : Component
{
    private const int STUDIO_MAX = 6;
    private const string WaitingAnimation = "n_general_wait_01_f";

    /// <summary>What its camera sees, in interface units.</summary>
    private const float ViewHeight = 560;

    /// <summary>Studios stand side by side, so far that nobody leans into the next one.</summary>
    private const float Distance = 4;

    private static readonly Vector2 ModelScale = new(1.25f, 1.25f);
    private static int StudioIndex;

    private int pixels;

    [Part] private readonly Camera renderCamera = null!;
    [Part] private readonly SceneObject stageRoot = null!;
    private string assetBundleNameFull = "";
    private CharacterCacheData? characterResource;

    public SkeletonModelCharacter? Model { get; private set; }

    public RenderTexture? RenderTexture { get; private set; }

    /// <param name="pixels">Width and height of the picture in a window 1080 high.</param>
    public void Initialize(int pixels)
    {
        this.pixels = pixels;
        RenderTexture = new RenderTexture(pixels, pixels) { Name = "SkeletonStudio" };
        renderCamera.Target = RenderTexture;
        float rootScale = ScreenManager.Instance.RootScale;
        renderCamera.HalfHeight = ViewHeight / 2 * rootScale;
        Transform.LocalPosition = new Vector3(StudioIndex * Distance, 0, 0);
        Transform.LocalScale = new Vector3(rootScale, rootScale, 1);
        StudioIndex = (StudioIndex + 1) % STUDIO_MAX;
        FitPixels();
    }

    /// <param name="onFinished">Hears whether somebody stands there now.</param>
    public void LoadModel(string assetBundleName, Action<bool>? onFinished)
    {
        if (assetBundleName == assetBundleNameFull)
        {
            onFinished?.Invoke(true);
            return;
        }

        UnloadModel();
        StartRoutine(LoadModelCore(assetBundleName, onFinished));
    }

    public void UnloadModel()
    {
        StopAllRoutines();
        characterResource?.Destroy();
        characterResource = null;
        if (Model.IsAlive()) Model.SceneObject.Destroy();
        Model = null;
        assetBundleNameFull = "";
    }

    public new void Destroy()
    {
        UnloadModel();
        RenderTexture?.Destroy();
        RenderTexture = null;
        SceneObject.Destroy();
    }

    protected override void OnLateUpdate() => FitPixels();

    protected override void OnDestroyed() => UnloadModel();

    private IEnumerator LoadModelCore(string bundleName, Action<bool>? onFinished)
    {
        bool isSound = SkeletonModelCharacter.MakeBaseModel();
        SkeletonModelCharacter? baseModel = SkeletonModelCharacter.BaseModel;
        if (isSound && baseModel is not null)
        {
            characterResource = new CharacterCacheData();
            characterResource.InitFullName(bundleName);
            yield return characterResource.LoadBundleAsync(this, () => isSound = false);
            if (isSound) yield return characterResource.LoadResourceAsync(this, () => isSound = false);
            if (!isSound) LogUtility.LogErrorNoPrefix("[LoadActionSetAndCharacters]skeleton resource load error:{0}", bundleName);
        }

        if (!isSound || baseModel is null)
        {
            onFinished?.Invoke(false);
            yield break;
        }

        Model = DuplicateBuildSkeletonModel(characterResource!, baseModel);
        Model.SceneObject.SetLayer(SceneObject.Layer);
        Model.ChangeAnimation(WaitingAnimation, true, null, 0.2f);
        assetBundleNameFull = bundleName;
        onFinished?.Invoke(true);
    }

    private SkeletonModelCharacter DuplicateBuildSkeletonModel(CharacterCacheData charaAsset, SkeletonModelCharacter model)
    {
        SkeletonModelCharacter copy = model.Duplicate("SkeletonModelDuplicate", stageRoot);
        copy.BuildTextureFromCharacterCacheData(charaAsset, ModelScale);
        copy.Transform.LocalScale = new Vector3(ModelScale, 1);
        copy.SortingLayerName = "AreaObject";
        return copy;
    }

    /// <summary>Figures stay as sharp as the words beside them when the window grows.</summary>
    private void FitPixels()
    {
        int size = (int)(pixels * Math.Clamp(Screen.Height / ScreenManager.BASE_SCREEN_SIZE.Y, 1, 2));
        RenderTexture?.Resize(size, size);
    }
}
