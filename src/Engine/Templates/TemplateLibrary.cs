using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// Templates by name, with the styles and component classes that they use. Each is read when it is first asked for, on any thread.
/// </summary>
public sealed class TemplateLibrary
{
    private static readonly Lock Reading = new();
    private static readonly ConditionalWeakTable<AssetSet, TemplateLibrary> OfSets = new();

    private readonly TemplateLibrary? outer;
    private readonly AssetSet? assets;
    private readonly Dictionary<string, (string File, Func<TextReader> Open)> files = [];
    private readonly ConcurrentDictionary<string, TemplateSource> sources = [];
    private readonly ConcurrentDictionary<string, Template> templates = [];
    private readonly Dictionary<string, Type> classes = [];
    private readonly List<(string File, Func<TextReader> Open)> styleFiles = [];
    private readonly HashSet<Assembly> programs = [];
    private TemplateStyles? styles;

    public TemplateLibrary()
    {
        Values = new ValueReader { FindAsset = FindAsset };
        AddClasses(typeof(TemplateLibrary).Assembly);
    }

    private TemplateLibrary(TemplateLibrary outer, AssetSet assets)
    {
        (this.outer, this.assets) = (outer, assets);
        Values = new ValueReader { Colors = outer.Values.Colors, FindAsset = FindAsset };
        AddAll(assets);
    }

    /// <summary>Reads the values in templates.</summary>
    public ValueReader Values { get; }

    public IEnumerable<string> Names => files.Keys;

    private TemplateStyles Styles
    {
        get
        {
            if (outer is not null) return outer.Styles;
            if (styles is not null) return styles;
            var all = new TemplateStyles(Values);
            foreach ((string file, Func<TextReader> open) in styleFiles)
            {
                using TextReader text = open();
                all.Add(new TemplateSource(file, text).Copy(new Dictionary<string, string>()));
            }

            return styles = all;
        }
    }

    /// <summary>Takes over the component classes and timeline tracks of a program, and the templates, styles and shaders that are embedded beside them.</summary>
    public void AddAll(Assembly program)
    {
        if (!programs.Add(program)) return;
        Shader.AddAll(program);
        TimelineFile.AddTracks(program);
        AddClasses(program);
        foreach (string resource in program.GetManifestResourceNames())
            if (resource.EndsWith(".xml", StringComparison.Ordinal))
                Add(resource, () => new StreamReader(program.GetManifestResourceStream(resource)!, Encoding.UTF8));
    }

    /// <param name="file">Its name without extension is the template's name. Files that end with "Styles.xml" hold styles.</param>
    public void Add(string file, string text) => Add(file, () => new StringReader(text));

    /// <param name="name">With or without the folders in front of it.</param>
    /// <exception cref="TemplateException">There is none, or something in it does not exist.</exception>
    public Template Get(string name)
    {
        if (templates.TryGetValue(name, out Template? known)) return known;
        lock (Reading) return Find(name);
    }

    /// <summary>Reads all of them, one after the other, so that nobody waits for one later. Takes seconds: for another thread.</summary>
    public void ReadAhead()
    {
        foreach (string name in Names) Get(name);
    }

    /// <summary>
    /// For developers: takes templates and styles from the folder of their sources, in place of those that are embedded. Templates that were
    /// in use become what their text says now, and so do their copies in the scene.
    /// </summary>
    public void ReadFrom(string folder)
    {
        lock (Reading)
        {
            files.Clear();
            styleFiles.Clear();
            foreach (string file in Sources.In(folder, "*.xml")) Add(Path.GetRelativePath(folder, file), () => File.OpenText(file));
            HashSet<string> faults = [];
            Renew(faults);
            foreach ((AssetSet set, TemplateLibrary library) in OfSets)
            {
                if (library.outer != this || set.IsDestroyed) continue;
                library.files.Clear();
                library.AddAll(set);
                library.Renew(faults);
            }

            foreach (string fault in faults) Log.Error(fault);
        }

        LiveCopies.Renew();
    }

    /// <summary>The templates among a set's files. They can use its other files, and everything that this library has.</summary>
    internal TemplateLibrary Of(AssetSet set) => OfSets.GetValue(set, it => new TemplateLibrary(this, it));

    /// <inheritdoc cref="Template.Create"/>
    public SceneObject Create(string name, SceneObject? parent = null) => Get(name).Create(parent);

    /// <summary>Makes a copy of the template that lies beside a component's class.</summary>
    public T Create<T>(SceneObject? parent = null) where T : Component => Create(typeof(T).Name, parent).GetComponent<T>()!;

    /// <inheritdoc cref="Get"/>
    public bool Contains(string name) => files.ContainsKey(Path.GetFileName(name));

    /// <summary>
    /// The roots of all templates that begin with a component of this class, filled with their values but placed nowhere: what a list of
    /// them needs to know before a copy is made. Each bears the name of its template.
    /// </summary>
    public IEnumerable<T> Describe<T>() where T : Component, new()
    {
        foreach (string name in files.Keys)
        {
            if (FindSource(name) is { } source && source.Tag == typeof(T).Name) yield return Describe<T>(source);
        }
    }

    internal TemplateSource? FindSource(string name)
    {
        if (sources.TryGetValue(name, out TemplateSource? source)) return source;
        if (!files.TryGetValue(name, out (string File, Func<TextReader> Open) file)) return outer?.FindSource(name);
        using TextReader text = file.Open();
        return sources[name] = new TemplateSource(file.File, text);
    }

    internal Type? FindClass(string name) => classes.GetValueOrDefault(name) ?? outer?.FindClass(name);

    private Template Find(string name)
    {
        if (templates.TryGetValue(name, out Template? template)) return template;
        TemplateSource source = FindSource(Path.GetFileName(name)) ?? FindByPath(name) ?? throw new TemplateException($"There is no template \"{name}\"");
        if (!templates.TryGetValue(source.Name, out template))
        {
            templates[source.Name] = template = new Template(source.Name, Compile(source));
        }

        return templates[name] = template;
    }

    private TemplateContent Compile(TemplateSource source) =>
        new TemplateCompiler(this, source.Name, new TemplateExpander(this, Styles).Expand(source)).Compile();

    private T Describe<T>(TemplateSource source) where T : Component, new()
    {
        TemplateNode root = source.Copy(new Dictionary<string, string>());
        root.SetBehind(Styles.For(root));
        var it = new T();
        foreach (TemplateAttribute word in root.Attributes)
        {
            if (!ComponentField.Of(typeof(T)).TryGetValue(word.Name, out ComponentField? field)) continue;
            try
            {
                field.Set(it, Values.Read(field.ValueType, word.Value));
            }
            catch (FormatException error)
            {
                throw word.Place.Error($"{word.Name}: {error.Message}");
            }
        }

        it.Name = source.Name;
        return it;
    }

    /// <summary>
    /// Assets are looked for beside the template, then among what is shipped. A shader's name stands for the shader, and for a plain material.
    /// </summary>
    private object? FindAsset(Type type, string name)
    {
        if (type == typeof(Shader)) return Shader.Find(name);
        if (type == typeof(Material)) return assets?.Load<Material>(name) ?? new Material(Shader.Find(name));
        if (type.IsValueType) return null;
        if (LoadAsset(type, name) is { } asset) return asset;
        // One of the many pictures of an atlas: "UI/Interface/icon_rarity".
        return type == typeof(Sprite) && name.LastIndexOf('/') is > 0 and int end
            ? (LoadAsset(typeof(SpriteAtlas), name[..end]) as SpriteAtlas)?.Find(name[(end + 1)..])
            : null;
    }

    private object? LoadAsset(Type type, string name)
    {
        MethodInfo inSet = typeof(AssetSet).GetMethod(nameof(AssetSet.Load))!, shipped = typeof(Resources).GetMethod(nameof(Resources.Load))!;
        object? near = assets is null ? null : inSet.MakeGenericMethod(type).Invoke(assets, [name]);
        return near ?? shipped.MakeGenericMethod(type).Invoke(null, [name]);
    }

    /// <summary>A template with a fault stays as it was.</summary>
    private void Renew(HashSet<string> faults)
    {
        sources.Clear();
        styles = null;
        foreach (Template template in templates.Values.Distinct())
        {
            try
            {
                if (FindSource(template.Name) is { } source) template.Content = Compile(source);
            }
            catch (TemplateException fault)
            {
                faults.Add(fault.Message);
            }
        }
    }

    private void AddAll(AssetSet set)
    {
        foreach (string file in set.Files)
            if (file.EndsWith(".xml", StringComparison.Ordinal)) Add(file, () => new StringReader(set.Load<TextAsset>(file)!.Text));
    }

    private void Add(string file, Func<TextReader> open)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        if (name.EndsWith("Styles", StringComparison.Ordinal)) styleFiles.Add((file, open));
        else if (!files.TryAdd(name, (file, open))) throw new TemplateException($"{file} and {files[name].File} have the same name");
    }

    private void AddClasses(Assembly program)
    {
        foreach (Type type in program.GetTypes())
            if (type is { IsAbstract: false, IsNested: false, IsGenericTypeDefinition: false } && type.IsSubclassOf(typeof(Component)))
                classes.TryAdd(type.Name, type);
    }

    /// <summary>A template may say under which path others know it.</summary>
    private TemplateSource? FindByPath(string path)
    {
        foreach (string name in files.Keys)
            if (FindSource(name) is { } source && source.Path == path) return source;
        return null;
    }
}
