namespace Velmo.Engine;

/// <summary>Authored objects with their components, ready to be copied quickly.</summary>
public sealed class Template
{
    internal Template(string name, TemplateContent content) => (Name, Content) = (name, content);

    public string Name { get; }

    /// <summary>How large its root is where nothing stretches it.</summary>
    public Vector2 Size => Content.Parts[0].Placement.Size;

    /// <summary>One for each object, depth first.</summary>
    public IEnumerable<TemplateNote> Notes => Content.Parts.Select(static it => it.Note);

    /// <summary>Becomes another one when a developer changes the text.</summary>
    internal TemplateContent Content { get; set; }

    /// <summary>Whether its root has such a component.</summary>
    public bool Has<T>() => Array.Exists(Content.Parts[0].Components, typeof(T).IsAssignableFrom);

    /// <summary>
    /// Makes a copy under an object, or a root of the scene. All of its components are filled before the first one hears that it was
    /// created, and all are created before the first one is enabled.
    /// </summary>
    /// <param name="prepare">Runs when everything is filled and nothing has been created yet.</param>
    public SceneObject Create(SceneObject? parent = null, Action<SceneObject>? prepare = null)
    {
        TemplatePart[] parts = Content.Parts;
        var copy = new TemplateCopy(new SceneObject[parts.Length], new Component[Content.ComponentCount]);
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

        foreach (TemplateFill fill in Content.Fills) fill.Apply(copy);
        LiveCopies.Add(this, copy);
        prepare?.Invoke(copy.Objects[0]);
        if (parts[0].IsActive) copy.Objects[0].SetActive(true);
        return copy.Objects[0];
    }
}
