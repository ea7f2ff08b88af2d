using System.Collections.Concurrent;
using System.Reflection;
using Velmo.Engine.Tests;

namespace Velmo.Client.Tests;

/// <summary>What the game holds on to: rounds that leave nothing behind end with the same numbers.</summary>
/// <param name="Handlers">Whatever somebody would call. Each page that is open has some of its own.</param>
internal readonly record struct AliveThings(int Components, int Textures, int Sounds, int Bundles, int Handlers)
{
    private static readonly Assembly[] Ours = [typeof(GameLoop).Assembly, typeof(Gallery).Assembly];

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();

    /// <summary>Counts when nothing is on its way any more.</summary>
    public static AliveThings In(PlayedGame game)
    {
        game.Until(static () => !AssetManager.Instance.IsActive);
        return Now();
    }

    /// <summary>Counts when no test before this one is still loading anything: that would look like something left behind here.</summary>
    public static AliveThings Now()
    {
        SpinWait.SpinUntil(static () => BackgroundLoads.AreDone, GameTest.Patience);
        int textures = 0, sounds = 0, bundles = 0, handlers = 0;
        foreach (object it in Reach())
        {
            if (it is Texture { IsDestroyed: false }) textures++;
            else if (it is Cue) sounds++;
            else if (it is AssetSet { IsDestroyed: false }) bundles++;
            else if (it is Delegate) handlers++;
        }

        return new AliveThings(GameLoop.Current.Scenes.Roots.Sum(static root => root.GetComponentsInChildren<Component>(includeInactive: true).Count), textures, sounds, bundles, handlers);
    }

    /// <summary>What stands in the game, such as "2 Box of plate". Other people are about in town each time, and look out of the balloons on the map.</summary>
    public static string[] ByName(PlayedGame game) =>
    [
        .. game.FindAll<Component>(includeInactive: true).Where(static it => !IsWithin<AreaController>(it) && !IsWithin<WorldMapBalloon>(it))
            .CountBy(static it => $"{it.GetType().Name} of {it.Name}").Select(static it => $"{it.Value} {it.Key}").Order(),
        $"{GameLoop.Current.Routines.Count} routines",
        $"{GameLoop.Current.Motions.Count} motions",
    ];

    /// <summary>Fails when the last round leaves more alive than any before it. Less may be: what closes on other threads takes its time.</summary>
    public static void CheckNoGrowth(params AliveThings[] rounds)
    {
        AliveThings last = rounds[^1];
        AliveThings[] before = rounds[..^1];
        Assert.True(
            last.Components <= before.Max(static it => it.Components) && last.Textures <= before.Max(static it => it.Textures)
                && last.Sounds <= before.Max(static it => it.Sounds) && last.Bundles <= before.Max(static it => it.Bundles),
            $"More is left each time: {string.Join(' ', rounds)}");
    }

    /// <summary>Everything that code of the game can still get at, from its static fields on.</summary>
    private static HashSet<object> Reach()
    {
        var found = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var next = new Stack<object>();
        foreach (Type type in Ours.SelectMany(static it => it.GetTypes()).Where(static it => !it.ContainsGenericParameters))
            foreach (FieldInfo field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsLiteral && CanHold(field.FieldType)) Add(field.GetValue(null));

        while (next.TryPop(out object? it))
        {
            if (it is Array array)
            {
                if (CanHold(array.GetType().GetElementType()!))
                    foreach (object? element in array) Add(element);
                continue;
            }

            foreach (FieldInfo field in Fields.GetOrAdd(it.GetType(), FieldsOf)) Add(field.GetValue(it));
        }

        return found;

        void Add(object? value)
        {
            if (value is not null && IsOurs(value.GetType()) && found.Add(value)) next.Push(value);
        }
    }

    private static bool IsWithin<T>(Component it) where T : Component => it.GetComponentInParent<T>(includeInactive: true) is not null;

    private static bool CanHold(Type type) => !type.IsPrimitive && !type.IsEnum && !type.IsPointer && !type.IsFunctionPointer && !type.IsByRefLike && type != typeof(string);

    /// <summary>The game's own things and what they are kept in. The server beside it is none of them.</summary>
    private static bool IsOurs(Type type) =>
        type.IsArray || Ours.Contains(type.Assembly) || type.IsSubclassOf(typeof(Delegate))
        || type.Namespace?.StartsWith("System.Collections", StringComparison.Ordinal) == true || type.Name.StartsWith("Lazy`", StringComparison.Ordinal)
        || type.Name.StartsWith("ValueTuple`", StringComparison.Ordinal);

    private static FieldInfo[] FieldsOf(Type type)
    {
        var fields = new List<FieldInfo>();
        for (Type? at = type; at is not null; at = at.BaseType)
            fields.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Where(static it => CanHold(it.FieldType)));
        return [.. fields];
    }
}
