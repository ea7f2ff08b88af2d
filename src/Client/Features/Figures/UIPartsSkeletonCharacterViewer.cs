using LoadStatus = Velmo.AssetManager.BundleElementLoadStatus;

namespace Velmo.UI;

/// <summary>Shows a character as a small figure, in what they wear at this time of the year. Of several wishes on the way the last one counts.</summary>
public sealed class UIPartsSkeletonCharacterViewer : Component
{
    private const int SeasonalCostumes = 1, EverydayCostumes = 3;
    private const float MixTime = 0.2f, FadeTime = 0.2f;

    [Part] private readonly CanvasGroup contentRoot = null!;
    [Part] private readonly CustomRawImage modelTexture = null!;
    private SkeletonRenderStudio? studio;

    /// <summary>The bundle of the newest wish, until it is served.</summary>
    private string? reserveElement;

    public ViewerStatus CurrentStatus { get; private set; }

    /// <summary>Width and height of the painted picture: more for a figure that stands large on the screen.</summary>
    public int Pixels { get; set; } = 256;

    /// <summary>Who was asked for last.</summary>
    public int CharacterId { get; private set; }

    /// <summary>A touch has no effect yet.</summary>
    public bool EnableTap { get; set; }

    /// <summary>Looks the other way. Only while somebody is there.</summary>
    public bool ModelFlip
    {
        get => Shown?.FlipX ?? false;
        set
        {
            if (Shown is { } model) model.FlipX = value;
        }
    }

    private SkeletonModelCharacter? Shown => CurrentStatus == ViewerStatus.Show ? studio!.Model : null;

    public void Initialize()
    {
        studio = Templates.Create<SkeletonRenderStudio>();
        studio.Initialize(Pixels);
        modelTexture.Texture = studio.RenderTexture;
        contentRoot.Alpha = 0;
        CurrentStatus = ViewerStatus.Ready;
    }

    public void Setup(int characterId) => Setup(characterId, CostumeOf(characterId));

    public void Setup(int characterId, string costumeBundleName)
    {
        if (CurrentStatus == ViewerStatus.None) return;
        (CharacterId, reserveElement) = (characterId, costumeBundleName);
        if (CurrentStatus is ViewerStatus.Ready or ViewerStatus.Show or ViewerStatus.Error) StartDownload();
    }

    public void ChangeMotion(string motionName, bool isLoop, Action<TrackEntry>? onComplete) => Shown?.ChangeAnimation(motionName, isLoop, onComplete, MixTime);

    public new void Destroy()
    {
        if (!studio.IsAlive()) return;
        studio.Destroy();
        (studio, modelTexture.Texture) = (null, null);
        CurrentStatus = ViewerStatus.None;
    }

    protected override void OnEnabled() => RestStudio();

    protected override void OnDisabled() => RestStudio();

    protected override void OnDestroyed() => Destroy();

    /// <summary>Empty for someone without one.</summary>
    private static string CostumeOf(int characterId)
    {
        MasterDataManager master = MasterDataManager.Instance;
        string? unit = master.GetMasterGameCharacter(characterId)?.unit;
        if (master.GetMasterCharacter2D(MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId, unit) is not { } character) return "";
        long now = TimeUtility.GetCurrentTimestamp();
        MasterCostume2D? costume = master.GetMasterCostume2d(character.id, SeasonalCostumes, now) ?? master.GetMasterCostume2d(character.id, EverydayCostumes, now);
        return costume is null ? "" : AssetBundleNames.GetAreaSDName(costume.spineAssetbundleName);
    }

    private void StartDownload()
    {
        string bundleName = reserveElement!;
        reserveElement = null;
        if (bundleName.Length == 0)
        {
            Fail();
            return;
        }

        CurrentStatus = ViewerStatus.Downloading;
        RestStudio();
        AssetManager.Instance.DownloadAssetBundle(bundleName, true, element =>
        {
            if (CurrentStatus != ViewerStatus.Downloading) return; // It has been destroyed meanwhile.
            CurrentStatus = ViewerStatus.Downloaded;
            if (reserveElement is not null)
            {
                StartDownload();
                return;
            }

            if (element.LoadStatus != LoadStatus.Success)
            {
                Fail();
                return;
            }

            CurrentStatus = ViewerStatus.Loading;
            studio!.LoadModel(bundleName, OnLoaded);
        });
    }

    private void OnLoaded(bool isSound)
    {
        if (reserveElement is not null) StartDownload();
        else if (!isSound) Fail();
        else
        {
            contentRoot.Alpha = 0;
            contentRoot.FadeTo(1, FadeTime);
            CurrentStatus = ViewerStatus.Show;
            RestStudio();
        }
    }

    /// <summary>Nobody is painted while the viewer is hidden, but a load goes on.</summary>
    private void RestStudio()
    {
        if (studio.IsAlive()) studio.SceneObject.SetActive(IsActiveAndEnabled || CurrentStatus != ViewerStatus.Show);
    }

    /// <summary>Shows nobody. The next wish starts anew.</summary>
    private void Fail()
    {
        contentRoot.Alpha = 0;
        CurrentStatus = ViewerStatus.Error;
    }
}
