namespace Velmo;

/// <summary>A small figure: built from a skeleton, atlases and animation packs, coloured and sorted like the town's pictures.</summary>
public class SkeletonModel : SkeletonPlayer, ICustomSpriteRenderer
{
    /// <summary>How large figures stand in the town.</summary>
    public static readonly Vector2 SCALE_RATIO = new(0.475f, 0.475f);

    private SkeletonRenderer? sRenderer;
    private Vector2 pixcelSize;
    private Color color = Color.White;
    private Color multiplicationColor = Color.White;
    private int orderInLayer;
    private int orderInLayerOffset;
    private string sortingLayerName = "Default";
    private float backupAnimationTimeScale;
    private Action<TrackEntry>? onAnimationCompletedHandler;

    public Vector2 PixcelSize { get => pixcelSize; set => pixcelSize = value; }

    public float Width { get => pixcelSize.X; set => pixcelSize.X = value; }

    public float Height { get => pixcelSize.Y; set => pixcelSize.Y = value; }

    public Color BaseColor
    {
        get => color;
        set
        {
            color = value;
            UpdateColor();
        }
    }

    public Color MultiplicationColor
    {
        get => multiplicationColor;
        set
        {
            multiplicationColor = value;
            UpdateColor();
        }
    }

    public int OrderInLayerOffset
    {
        get => orderInLayerOffset;
        set
        {
            orderInLayerOffset = value;
            Renderer.SortingOrder = orderInLayerOffset + orderInLayer;
        }
    }

    public int SortingOrder
    {
        get => orderInLayer;
        set
        {
            orderInLayer = value;
            Renderer.SortingOrder = orderInLayerOffset + orderInLayer;
        }
    }

    public string SortingLayerName
    {
        get => sortingLayerName;
        set
        {
            sortingLayerName = value;
            Renderer.SortingLayer = Math.Max(0, SortingLayers.Find(value));
        }
    }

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
        if (Skeleton is { } skeleton) skeleton.Skin = Array.Find(skeleton.Data.Skins, skin => skin.Name == skinName);
    }

    public TrackEntry? ChangeAnimation(string animationName, bool loop, Action<TrackEntry>? onComplete, float blendDuration) =>
        ChangeAnimation(0, animationName, loop, onComplete, blendDuration);

    /// <summary>None when it has no such animation.</summary>
    /// <param name="onComplete">Hears of each end on any track, until the next change.</param>
    public TrackEntry? ChangeAnimation(int trackIndex, string animationName, bool loop, Action<TrackEntry>? onComplete, float blendDuration)
    {
        TrackEntry? entry = AnimationState?.Play(trackIndex, animationName, loop, blendDuration);
        if (entry is not null) onAnimationCompletedHandler = onComplete;
        return entry;
    }

    public void ClearAnimation(int trackIndex) => AnimationState?.Clear(trackIndex);

    public void PauseAnimation()
    {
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

    public void UpdateColor()
    {
        if (Skeleton is { } skeleton) skeleton.Color = color * multiplicationColor;
    }

    public void UpdateProperty()
    {
        UpdateColor();
        SortingOrder = orderInLayer;
        SortingLayerName = sortingLayerName;
    }

    public void SetOrderInLayerOfGroup(int orderInLayer) { }

    public void SetSortingLayerNameOfGroup(string sortingLayerName) { }

    /// <summary>Frees its pictures for everybody who wears them. The figure is gone then.</summary>
    public void Unload()
    {
        if (SkeletonDataAsset is not { } asset) return;
        foreach (SpriteAtlas atlas in asset.AtlasAssets) CharacterCacheData.Unload(atlas);
        asset.Clear();
        SkeletonDataAsset = null;
        Initialize(overwrite: true);
    }

    private void SetAtlas(int index, SpriteAtlas atlas)
    {
        List<SpriteAtlas> atlases = SkeletonDataAsset!.AtlasAssets;
        if (index == atlases.Count) atlases.Add(atlas);
        else atlases[index] = atlas;
    }

    private void OnAnimationCompleted(TrackEntry entry) => SystemUtility.SafeCallback(onAnimationCompletedHandler, entry);
}
