using System.Reflection;

namespace Velmo.Engine;

/// <summary>The scenes that a program brings along: every class marked with <see cref="SceneAttribute"/>.</summary>
public sealed class SceneCatalog
{
    private readonly SortedDictionary<string, (Type Entry, string About)> scenes = new(StringComparer.OrdinalIgnoreCase);

    public SceneCatalog(Assembly assembly)
    {
        foreach (Type type in assembly.GetTypes())
            if (type.GetCustomAttribute<SceneAttribute>() is { } mark) scenes.Add(type.Name, (type, mark.About));
    }

    /// <summary>Names and what they show, in the order of the alphabet.</summary>
    public IEnumerable<(string Name, string About)> List => scenes.Select(it => (it.Key, it.Value.About));

    /// <summary>The exact name of a scene; its letters may be large or small.</summary>
    public string? Find(string name) => scenes.Keys.FirstOrDefault(it => it.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <param name="values">Set on the entry of the scene that opens first, by the names of its public fields.</param>
    public void AddTo(Scenes target, IReadOnlyDictionary<string, string> values)
    {
        foreach ((string name, (Type entry, _)) in scenes)
        {
            target.Add(name, () =>
            {
                SceneObject root = new(name, active: false);
                Component component = root.AddComponent(entry);
                foreach ((string field, string text) in values) Set(component, field, text);
                values = new Dictionary<string, string>();
                root.SetActive(true);
            });
        }
    }

    private static void Set(Component component, string name, string text)
    {
        IReadOnlyDictionary<string, ComponentField> fields = ComponentField.Of(component.GetType());
        if (!fields.TryGetValue(name, out ComponentField? field))
        {
            Log.Error($"{component.Name} has no value \"{name}\"");
            return;
        }

        try
        {
            field.Set(component, new ValueReader().Read(field.ValueType, text));
        }
        catch (FormatException error)
        {
            Log.Error($"{component.Name}, {name}: {error.Message}");
        }
    }
}
