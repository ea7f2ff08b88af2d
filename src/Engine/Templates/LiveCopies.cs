using System.Runtime.CompilerServices;

namespace Velmo.Engine;

/// <summary>For developers: the copies that live in the scene, so that a new text of their template reaches them.</summary>
internal static class LiveCopies
{
    private static readonly ConditionalWeakTable<SceneObject, LiveCopy> ByRoot = [];

    public static bool AreKept { get; set; }

    public static void Add(Template template, in TemplateCopy copy)
    {
        if (AreKept) ByRoot.Add(copy.Objects[0], new LiveCopy(template, copy));
    }

    public static void Renew()
    {
        foreach ((SceneObject root, LiveCopy copy) in ByRoot.ToArray())
        {
            try
            {
                if (!root.IsDestroyed) copy.Renew();
            }
            catch (Exception error)
            {
                Log.Exception(error, root.Name);
            }
        }
    }
}
