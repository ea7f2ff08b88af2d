namespace Velmo;

/// <summary>What is seen of somebody in the town: their figure with its shadow, and a sign over their head.</summary>
public sealed class AreaObjectCharacterView : Component
{
    /// <summary>How high signs are over the feet, as shares of a figure's room, and how far they bob.</summary>
    private const float NewsHeight = 1.02f, ShopHeight = 0.89f, Bob = 5, NewsSize = 90;

    /// <summary>Faces can be read at night, too.</summary>
    private const float LightOfTheirOwn = 0.24f;

    private static readonly ValueName Fog = new("_Fog"), PlainLight = new("_PlainLight");

    [Part] private readonly AreaFigureShadow shadow = null!;
    [Part] private readonly AreaFigureRim rim = null!;
    [Part] private readonly SceneObject signs = null!;
    [Part] private readonly ColorFader statusIconRoot = null!;
    [Part] private readonly AreaSpriteRenderer news = null!;
    private SkeletonRenderer picture = null!;

    public enum StatusIconType
    {
        None = 0,

        /// <summary>They have something to tell that the player has not heard.</summary>
        New = 1,
    }

    /// <summary>Their figure stands here, and fades with it.</summary>
    [Part] public ColorFader SpineParent { get; private set; } = null!;

    public StatusIconType CurrentStatusIcon { get; private set; }

    /// <summary>Over somebody who keeps a shop.</summary>
    public AreaIconShop? ShopIcon { get; private set; }

    /// <summary>How much larger they look than in the middle of their street.</summary>
    public float Scale => SpineParent.Transform.LocalScale.X;

    /// <summary>How high over their feet the sign ends that there is news; 0 without it.</summary>
    public float TopOfNews => CurrentStatusIcon == StatusIconType.None ? 0 : NewsHeight * Height + Bob + NewsSize / 2;

    /// <summary>How high over their feet they end, with whatever is over their head.</summary>
    public float Top => MathF.Max(ShopIcon is null ? Height : ShopHeight * Height + ShopIcon.Size.Y, TopOfNews);

    private float Height => (shadow.Figure?.PixcelSize.Y ?? 0) * Scale;

    /// <summary>For a figure that has just been built.</summary>
    public void Dress(SkeletonModelCharacter model)
    {
        picture = model.SceneObject.GetComponent<SkeletonRenderer>()!;
        // The light of the hour reaches everybody, the air before them is their own.
        (picture.SharedMaterial, picture.Values) = (AreaSpriteRenderer.GetUseMaterial(AreaSpriteRenderer.MaterialType.Default), new ShaderValues());
        picture.Values.Set(PlainLight, LightOfTheirOwn);
        shadow.Figure = rim.Figure = model;
        SpineParent.Rebuild();
    }

    /// <summary>For an area that they have come to.</summary>
    public void Enter(AreaDataController area)
    {
        SceneObject.SetLayer(area.SceneObject.Layer);
        (shadow.Hour, rim.Area) = (area.Hour, area);
        Grow(1);
        SetFog(0);
    }

    /// <param name="scale">People are larger the nearer they are.</param>
    public void Grow(float scale)
    {
        SpineParent.Transform.LocalScale = new Vector3(scale, scale, 1);
        if (CurrentStatusIcon != StatusIconType.None) statusIconRoot.Transform.LocalPosition = new Vector3(0, NewsHeight * Height + Bob * MathF.Sin((float)(Time.Now % MathF.Tau) * 3), 0);
        if (ShopIcon is not null) ShopIcon.Transform.LocalPosition = new Vector3(0, ShopHeight * Height, 0);
    }

    /// <summary>They lie behind whoever stands nearer.</summary>
    public void SetOrder(int order) => rim.SortingOrder = order - 1;

    /// <summary>Whether anything over their head can be seen.</summary>
    public void ShowSigns(bool areShown) => signs.SetActive(areShown);

    /// <summary>How much air lies before them.</summary>
    public void SetFog(float amount) => picture.Values!.Set(Fog, amount);

    public void SetupStatusIcon(StatusIconType type)
    {
        CurrentStatusIcon = type;
        statusIconRoot.SceneObject.SetActive(type == StatusIconType.New);
        if (type == StatusIconType.New) statusIconRoot.Set(SpineParent.CurrentColor); // It comes into view with them.
    }

    /// <summary>A tap on the sign that there is news is one on them.</summary>
    public void ListenToNews(Action onClick)
    {
        statusIconRoot.SceneObject.AddComponent<BoxCollider>().Size = new Vector3(NewsSize, NewsSize, 0);
        statusIconRoot.SceneObject.AddComponent<EventSystemGestureHandler>().OnClickEvent.Add(onClick);
        statusIconRoot.SceneObject.AddComponent<PassedByKeys>();
        news.TakeTaps();
    }

    /// <param name="onClickIcon">A tap on the sign is one on them.</param>
    public void CreateShopIcon(int shopId, Action onClickIcon)
    {
        DestroyShopIcon();
        ShopIcon = new SceneObject("AreaIcon", signs).AddComponent<AreaIconShop>();
        ShopIcon.SceneObject.SetLayer(SceneObject.Layer);
        ShopIcon.Setup(shopId);
        ShopIcon.OnClick = _ => onClickIcon();
    }

    public void DestroyShopIcon()
    {
        ShopIcon.OrNone()?.SceneObject.Destroy();
        ShopIcon = null;
    }

    /// <summary>Of the signs.</summary>
    public void FadeColor(Color target, float delay, float duration)
    {
        if (CurrentStatusIcon != StatusIconType.None) statusIconRoot.Play(target, delay, duration, null);
        ShopIcon?.ColorFader?.Play(target, delay, duration, null);
    }
}
