/*
 * Finds what carries the colour of an object and lets the fades read and write it through
 * CurrentColor. OnCreated calls Initialize, which leaves the search to FindFadeTarget; that picks
 * an entry of Adapters and keeps the result in targetSprite. Without one, CurrentColor reads as
 * DefaultColor and drops what is written, so fades still run and call back but colour nothing.
 * ShowTarget switches the target on before a fade, HideTransparent off after one that ends at
 * opacity 0.
 */
namespace Velmo;

/// <summary>Takes the colour of an object, with its children if wanted, to another one. At opacity 0 the object is switched off.</summary>
public sealed partial class ColorFader : Component
{
    /// <summary>What can be faded; the first kind that an object has counts.</summary>
    private static readonly (Type Component, Func<BlendType, ITargetColorObj> Create)[] Adapters =
    [
        (typeof(Graphic), static _ => new GraphicColor()),
        (typeof(AreaSpriteRenderer), static blend => blend == BlendType.Mul ? new AreaSpriteMultiplicationColor() : new AreaSpriteColor()),
        (typeof(SpriteRenderer), static _ => new SpriteRendererColor()),
        (typeof(CameraFade), static _ => new CameraColor()),
        (typeof(SkeletonModel), static blend => blend == BlendType.Mul ? new SkeletonModelMultiplicationColor() : new SkeletonModelColor()),
    ];

    private ITargetColorObj? targetSprite;

    public enum State
    {
        None = 0,
        Fading = 1,
    }

    public enum Style
    {
        Once = 0,
        Loop = 1,
        PingPong = 2,
    }

    /// <summary>Which colour of things with two is meant.</summary>
    public enum BlendType
    {
        Direct = 0,
        Mul = 1,
    }

    /// <summary>What is faded; the fader's own object when nothing is said.</summary>
    public SceneObject? TargetSceneNode { get; set; }

    /// <summary>
    /// Read when the adapter is made; a later change counts only after Rebuild or a forced
    /// FindFadeTarget.
    /// </summary>
    public BlendType Blend { get; set; }

    public Color DefaultColor { get; set; } = Color.White;

    public Color[] DefaultColorTable { get; set; } = [];

    public Style DefaultStyle { get; set; }

    public float DefaultDelay { get; set; }

    public float DefaultDuration { get; set; }

    public bool PlayOnAwake { get; set; }

    public bool PlayOnEnable { get; set; }

    public bool IncludeChildren { get; set; }

    public bool IsAlphaZeroDeactive { get; set; }

    public Color CurrentColor
    {
        get => targetSprite?.TargetColor ?? DefaultColor;
        set
        {
            if (targetSprite is not null) targetSprite.TargetColor = value;
        }
    }

    public bool IsFoundFadeTarget => targetSprite is not null;

    /// <summary>Finds out what there is to fade. No when there is nothing.</summary>
    public bool Initialize()
    {
        if (targetSprite is not null) return true;
        TargetSceneNode ??= SceneObject;
        TargetSceneNode.SetActive(true);
        CurrentState = State.None;
        return FindFadeTarget(false);
    }

    /// <summary>Looks again, after parts came or went.</summary>
    public void Rebuild()
    {
        // Forgotten first, since Initialize returns at once while there is an adapter.
        targetSprite = null;
        Initialize();
    }

    public bool FindFadeTarget(bool isForce)
    {
        if (!isForce && targetSprite is not null) return true;
        SceneObject target = TargetSceneNode ??= SceneObject;
        // The order of Adapters decides, not that of the components, and derived types count: an
        // object with a Graphic and a SpriteRenderer gets GraphicColor.
        targetSprite = CreateAdapter(it => target.Components.Any(it.IsInstanceOfType));
        if (IncludeChildren && targetSprite is null)
        {
            // Searched only when the object itself has nothing to fade. Still one adapter is made,
            // of the first kind in the table that is found.
            List<Component> all = target.GetComponentsInChildren<Component>(includeInactive: true);
            targetSprite = CreateAdapter(it => all.Exists(it.IsInstanceOfType));
        }

        targetSprite?.Init(target, IncludeChildren);
        return targetSprite is not null;
    }

    protected override void OnCreated()
    {
        // Replaces what was set before creation; who wants a transparent object to stay on sets it
        // later.
        IsAlphaZeroDeactive = true;
        if (!Initialize()) return;
        // PlayColorTable would throw on an empty table, and a single colour is not played here
        // either. Otherwise an object that starts transparent is switched off.
        if (PlayOnAwake && DefaultColorTable.Length >= 2) PlayColorTable(null);
        else HideTransparent();
    }

    protected override void OnEnabled()
    {
        if (PlayOnEnable && DefaultColorTable.Length >= 2) PlayColorTable(null);
    }

    /// <summary>
    /// Array.Find gives a default tuple when no entry fits; its Create is null, and so is the
    /// result.
    /// </summary>
    private ITargetColorObj? CreateAdapter(Predicate<Type> exists) =>
        Array.Find(Adapters, it => exists(it.Component)).Create?.Invoke(Blend);

    private void ShowTarget() => TargetSceneNode.OrNone()?.SetActive(true);

    private void HideTransparent()
    {
        if (IsAlphaZeroDeactive && CurrentColor.A <= 0) TargetSceneNode.OrNone()?.SetActive(false);
    }
}
