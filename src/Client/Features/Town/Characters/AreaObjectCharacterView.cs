namespace Velmo;

/// <summary>What is seen of somebody in the town: their figure with its shadow, and a sign over their head.</summary>
public sealed class AreaObjectCharacterView : Component
{
    private const float OverHead = 232;

    private static readonly ValueName Fog = new("_Fog");

    [Part] private readonly AreaFigureShadow shadow = null!;
    [Part] private readonly ColorFader statusIconRoot = null!;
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

    /// <summary>How much larger they look than in the middle of their street.</summary>
    public float Scale => SpineParent.Transform.LocalScale.X;

    /// <summary>For a figure that has just been built.</summary>
    public void Dress(SkeletonModelCharacter model)
    {
        picture = model.SceneObject.GetComponent<SkeletonRenderer>()!;
        // The light of the hour reaches everybody, the air before them is their own.
        (picture.SharedMaterial, picture.Values) = (AreaSpriteRenderer.GetUseMaterial(AreaSpriteRenderer.MaterialType.Default), new ShaderValues());
        shadow.Figure = model;
        SpineParent.Rebuild();
    }

    /// <summary>For an area that they have come to.</summary>
    public void Enter(AreaDataController area)
    {
        SceneObject.SetLayer(area.SceneObject.Layer);
        shadow.Hour = area.Hour;
        Grow(1);
        SetFog(0);
    }

    /// <param name="scale">People are larger the nearer they are.</param>
    public void Grow(float scale)
    {
        SpineParent.Transform.LocalScale = new Vector3(scale, scale, 1);
        statusIconRoot.Transform.LocalPosition = new Vector3(0, OverHead * scale, 0);
    }

    /// <summary>How much air lies before them.</summary>
    public void SetFog(float amount) => picture.Values!.Set(Fog, amount);

    public void SetupStatusIcon(StatusIconType type)
    {
        CurrentStatusIcon = type;
        statusIconRoot.SceneObject.SetActive(type == StatusIconType.New);
    }

    /// <summary>Of the signs.</summary>
    public void FadeColor(Color target, float delay, float duration)
    {
        if (CurrentStatusIcon != StatusIconType.None) statusIconRoot.Play(target, delay, duration, null);
    }
}
