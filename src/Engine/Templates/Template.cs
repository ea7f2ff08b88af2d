namespace Velmo.Engine;

/// <summary>Authored objects with their components, ready to be copied quickly.</summary>
public sealed class Template
{
    private readonly TemplatePart[] parts;
    private readonly TemplateFill[] fills;
    private readonly int componentCount;

    internal Template(string name, TemplatePart[] parts, TemplateFill[] fills)
    {
        (Name, this.parts, this.fills) = (name, parts, fills);
        foreach (TemplatePart part in parts) componentCount += part.Components.Length;
    }

    public string Name { get; }

    /// <summary>How large its root is where nothing stretches it.</summary>
    public Vector2 Size => parts[0].Placement.Size;

    /// <summary>One for each object, depth first.</summary>
    public IEnumerable<TemplateNote> Notes => parts.Select(static it => it.Note);

    /// <summary>Whether its root has such a component.</summary>
    public bool Has<T>() => Array.Exists(parts[0].Components, typeof(T).IsAssignableFrom);

    /// <summary>
    /// Makes a copy under an object, or a root of the scene. All of its components are filled before the first one hears that it was
    /// created, and all are created before the first one is enabled.
    /// </summary>
    /// <param name="prepare">Runs when everything is filled and nothing has been created yet.</param>
    public SceneObject Create(SceneObject? parent = null, Action<SceneObject>? prepare = null)
    {
        var copy = new TemplateCopy(new SceneObject[parts.Length], new Component[componentCount]);
        int component = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            TemplatePart part = parts[i];
            var made = new SceneObject(part.Name, i == 0 ? parent : copy.Objects[part.Parent], part.IsRect, active: i > 0 && part.IsActive);
            if (part.Layer is { } layer) made.Layer = layer;
            part.Placement.Apply(made.Transform);
            copy.Objects[i] = made;
            foreach (Type type in part.Components) copy.Components[component++] = made.AddComponent(type);
        }

        foreach (TemplateFill fill in fills) fill.Apply(copy);
        prepare?.Invoke(copy.Objects[0]);
        if (parts[0].IsActive) copy.Objects[0].SetActive(true);
        return copy.Objects[0];
    }
}
