namespace Velmo.Engine;

/// <summary>
/// Makes a component the entry of a scene, which bears the name of its class unless it is given one of its own. If a template lies beside
/// the class, the scene is made from it.
/// </summary>
/// <param name="about">One line for the list of scenes.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SceneAttribute(string about) : Attribute
{
    public string About { get; } = about;

    public string? Name { get; set; }
}
