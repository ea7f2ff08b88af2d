/*
 * Turns a skeleton asset, its atlases and extra animation packs into a figure that can be
 * animated, tinted and sorted. A caller sets SkeletonDataAsset first, then attaches atlases in
 * index order and adds animation packs, and BuildFinalize makes the skeleton and its tracks from
 * them. Colour and sorting values are kept in an AreaLook, which reaches the renderer and the
 * skeleton through the callbacks it is given. Until a skeleton exists, flips, skins and animation
 * changes have no effect.
 */
namespace Velmo;

/// <summary>A small figure: built from a skeleton, atlases and animation packs, coloured and sorted like the town's pictures.</summary>
public class SkeletonModel : SkeletonPlayer, ICustomSpriteRenderer
{
    /// <summary>How large figures stand in the town.</summary>
    public static readonly Vector2 SCALE_RATIO = new(0.475f, 0.475f);

    private readonly AreaLook look;
    private SkeletonRenderer? sRenderer;
    private Vector2 pixcelSize;
    /// <summary>
    /// Holds the speed to return to, and has meaning only while IsPause is true.
    /// </summary>
    private float backupAnimationTimeScale;
    private Action<TrackEntry>? onAnimationCompletedHandler;

    /// <summary>
    /// The renderer is passed as a function, so it is looked up, or added, when the look asks for
    /// it and not during construction.
    /// </summary>
    public SkeletonModel() => look = new AreaLook(() => Renderer, Paint);

    public Vector2 PixcelSize { get => pixcelSize; set => pixcelSize = value; }

    public float Width { get => pixcelSize.X; set => pixcelSize.X = value; }

    public float Height { get => pixcelSize.Y; set => pixcelSize.Y = value; }

    public Color BaseColor { get => look.BaseColor; set => look.BaseColor = value; }

    public Color MultiplicationColor { get => look.MultiplicationColor; set => look.MultiplicationColor = value; }

    public int OrderInLayerOffset { get => look.OrderOffset; set => look.OrderOffset = value; }

    public int SortingOrder { get => look.Order; set => look.Order = value; }

    public string SortingLayerName { get => look.LayerName; set => look.LayerName = value; }

    public Vector2 Pivot => Vector2.Zero;

    public bool FlipX
    {
        get => Skeleton?.FlipX ?? false;
        set
        {
            if (Skeleton is { } skeleton) skeleton.FlipX = value;
        }
    }

    public bool FlipY
    {
        get => Skeleton?.FlipY ?? false;
        set
        {
            if (Skeleton is { } skeleton) skeleton.FlipY = value;
        }
    }

    public float AnimationTimeScale { get => TimeScale; set => TimeScale = value; }

    public bool IsPause { get; private set; }

    private SkeletonRenderer Renderer => sRenderer ??= SceneObject.GetComponent<SkeletonRenderer>() ?? SceneObject.AddComponent<SkeletonRenderer>();

    public void Setup() => BuildFinalize();

    /// <summary>Makes a figure of all that was attached.</summary>
    public void BuildFinalize()
    {
        Initialize(overwrite: true);
        // Comes after Initialize because Paint skips a figure without a skeleton, so a colour set
        // earlier reaches the skeleton only here.
        UpdateProperty();
        if (AnimationState is { } tracks) tracks.Completed += OnAnimationCompleted;
    }

    /// <summary>Before the figure is built. It then reads its file.</summary>
    public void AttachTexture(int index, SpriteAtlas atlasAsset)
    {
        SetAtlas(index, atlasAsset);
        SkeletonDataAsset!.Clear();
    }

    /// <summary>For a figure that has been built, without reading its file again.</summary>
    public void ReplaceTexture(int index, SpriteAtlas atlasAsset) => Safely.Run(() =>
    {
        SetAtlas(index, atlasAsset);
        SkeletonDataAsset!.ReplaceAtlas();
    });

    public void AddAnimationData(TextAsset animationAsset)
    {
        try
        {
            // An exception from one pack is logged and goes no further, so a caller that adds
            // several in a loop still gets to the rest.
            SkeletonDataAsset!.AddAnimatoinSkelA(animationAsset);
        }
        catch (Exception error)
        {
            Log.Error($"{animationAsset.Name}: {error.Message}{error.Source}{error.StackTrace}");
        }
    }

    public void AttachAnimationAsset(TextAsset animAsset) => SkeletonDataAsset!.SkeletonFile = animAsset;

    public void ChangeSkin(string skinName)
    {
        // An unknown name makes Array.Find return null, so the skin is then set to null and the
        // previous one is not kept.
        if (Skeleton is { } skeleton) skeleton.Skin = Array.Find(skeleton.Data.Skins, skin => skin.Name == skinName);
    }

    public TrackEntry? ChangeAnimation(string animationName, bool loop, Action<TrackEntry>? onComplete, float blendDuration) =>
        ChangeAnimation(0, animationName, loop, onComplete, blendDuration);

    /// <summary>None when it has no such animation.</summary>
    /// <param name="onComplete">Hears of each end on any track, until the next change.</param>
    public TrackEntry? ChangeAnimation(int trackIndex, string animationName, bool loop, Action<TrackEntry>? onComplete, float blendDuration)
    {
        TrackEntry? entry = AnimationState?.Play(trackIndex, animationName, loop, blendDuration);
        // One handler serves the whole figure: a change on track 1 also replaces the handler given
        // for track 0, and a null clears it. When Play returns null, the earlier handler stays.
        if (entry is not null) onAnimationCompletedHandler = onComplete;
        return entry;
    }

    public void ClearAnimation(int trackIndex) => AnimationState?.Clear(trackIndex);

    public void PauseAnimation()
    {
        // Without this check a second pause would save the 0 set by the first: a figure at speed
        // 1.5 would resume at 0 and stand still.
        if (IsPause) return;
        (backupAnimationTimeScale, TimeScale) = (TimeScale, 0);
        IsPause = true;
    }

    public void ResumeAnimation()
    {
        if (!IsPause) return;
        TimeScale = backupAnimationTimeScale;
        IsPause = false;
    }

    public SkeletonAnimation? GetCurrentAnimation(int trackIndex) => AnimationState?.Find(trackIndex)?.Animation;

    public SkeletonAnimation? FindAnimation(string animationName) => Skeleton?.Data.FindAnimation(animationName);

    public void UpdateColor() => look.Paint();

    public void UpdateProperty() => look.Apply();

    public void SetOrderInLayerOfGroup(int orderInLayer) { }

    public void SetSortingLayerNameOfGroup(string sortingLayerName) { }

    /// <summary>Frees its pictures for everybody who wears them. The figure is gone then.</summary>
    public void Unload()
    {
        // A second call ends here, since the first one sets the asset to null.
        if (SkeletonDataAsset is not { } asset) return;
        foreach (SpriteAtlas atlas in asset.AtlasAssets) CharacterCacheData.Unload(atlas);
        asset.Clear();
        SkeletonDataAsset = null;
        Initialize(overwrite: true);
    }

    private void Paint(Color color)
    {
        if (Skeleton is { } skeleton) skeleton.Color = color;
    }

    private void SetAtlas(int index, SpriteAtlas atlas)
    {
        List<SpriteAtlas> atlases = SkeletonDataAsset!.AtlasAssets;
        // With two atlases present, index 2 appends, index 1 replaces the second, and index 3
        // throws, so new atlases must come without gaps.
        if (index == atlases.Count) atlases.Add(atlas);
        else atlases[index] = atlas;
    }

    /// <summary>
    /// Reads the field at the moment an animation ends, so ChangeAnimation can swap handlers
    /// without subscribing again.
    /// </summary>
    private void OnAnimationCompleted(TrackEntry entry) => SystemUtility.SafeCallback(onAnimationCompletedHandler, entry);
}
