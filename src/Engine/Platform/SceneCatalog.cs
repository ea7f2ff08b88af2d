using System.Reflection;

namespace Velmo.Engine;

/// <summary>The scenes that a program brings along: every class marked with <see cref="SceneAttribute"/>.</summary>
public sealed class SceneCatalog
{
    private readonly SortedDictionary<string, (Type Entry, string About)> scenes = new(StringComparer.OrdinalIgnoreCase);

    public SceneCatalog(Assembly program)
    {
        Templates.Library.AddAll(program);
        foreach (Type type in program.GetTypes())
            if (type.GetCustomAttribute<SceneAttribute>() is { } mark) scenes.Add(mark.Name ?? type.Name, (type, mark.About));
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
            target.Add(name, () => Create(entry, root =>
            {
                Component component = root.Components.First(entry.IsInstanceOfType);
                foreach ((string field, string text) in values) Set(component, field, text);
                values = new Dictionary<string, string>();
            }));
        }
    }

    private static void Create(Type entry, Action<SceneObject> prepare)
    {
        if (Templates.Library.Contains(entry.Name))
        {
            Templates.Library.Get(entry.Name).Create(prepare: prepare);
            return;
        }

        SceneObject root = new(entry.Name, active: false);
        root.AddComponent(entry);
        prepare(root);
        root.SetActive(true);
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
