/*
 * Gives the program one shared TemplateLibrary, to which both Create methods hand their calls.
 */
namespace Velmo.Engine;

/// <summary>The templates of this program.</summary>
public static class Templates
{
    public static TemplateLibrary Library { get; } = new();

    /// <inheritdoc cref="TemplateLibrary.Create{T}"/>
    public static T Create<T>(SceneObject? parent = null) where T : Component => Library.Create<T>(parent);

    public static SceneObject Create(string name, SceneObject? parent = null) => Library.Create(name, parent);
}
