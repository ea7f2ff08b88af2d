using System.Collections;

namespace Velmo.Engine;

/// <summary>
/// A copy in the running scene. It takes over what its template says anew and nothing else, so that whatever code has changed since stays
/// as it is: texts, scroll positions, what is open.
/// </summary>
internal sealed class LiveCopy(Template template, TemplateCopy copy)
{
    private const int None = -1;

    private readonly List<Component> added = [];

    private TemplateContent content = template.Content;

    public void Renew()
    {
        if (content == template.Content) return;
        (TemplateContent before, TemplateCopy old) = (content, copy);
        content = template.Content;
        copy = new TemplateCopy(new SceneObject[content.Parts.Length], new Component[content.ComponentCount]);

        int[] components = TakeParts(before, old);
        Fill(before, old, components);
        foreach (Component it in old.Components.Except(copy.Components)) it.DestroyImmediate();
        foreach (SceneObject it in old.Objects.Except(copy.Objects)) it.DestroyImmediate();
        Awaken();
    }

    /// <summary>Returns the number that each component had before.</summary>
    private int[] TakeParts(TemplateContent before, in TemplateCopy old)
    {
        int[] parts = new int[content.Parts.Length], components = new int[content.ComponentCount];
        int next = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            TemplatePart part = content.Parts[i];
            int was = parts[i] = i == 0 ? 0 : Find(part, before, parts[part.Parent], parts.AsSpan(0, i));
            SceneObject it = copy.Objects[i] = was == None ? new SceneObject(part.Name, copy.Objects[part.Parent], part.IsRect, part.IsActive) : old.Objects[was];
            Place(i, was == None ? null : before.Parts[was]);
            foreach (Type type in part.Components)
            {
                int known = was == None ? None : before.FindComponent(was, type);
                copy.Components[next] = known == None ? Add(type, it) : old.Components[known];
                components[next++] = known;
            }
        }

        return components;
    }

    /// <summary>The part of this name under the same parent; of several the first one that is left.</summary>
    private static int Find(TemplatePart part, TemplateContent before, int parent, ReadOnlySpan<int> taken)
    {
        for (int i = 1; i < before.Parts.Length; i++)
        {
            TemplatePart it = before.Parts[i];
            if (it.Parent == parent && it.Name == part.Name && it.IsRect == part.IsRect && !taken.Contains(i)) return i;
        }

        return None;
    }

    private void Place(int index, TemplatePart? before)
    {
        (SceneObject it, TemplatePart part) = (copy.Objects[index], content.Parts[index]);
        part.Placement.Apply(it.Transform, before?.Placement);
        if (part.Layer != before?.Layer) it.Layer = part.Layer ?? it.Parent?.Layer ?? RenderLayers.Default;
        if (part.IsActive != before?.IsActive) it.SetActive(part.IsActive);
        if (index == 0) return;

        // It follows the part that stands before it in the text.
        int previous = Array.FindLastIndex(content.Parts, index - 1, other => other.Parent == part.Parent);
        int after = previous < 0 ? -1 : copy.Objects[previous].SiblingIndex;
        if (before is null) it.SiblingIndex = after + 1;
        else if (it.SiblingIndex < after) it.SiblingIndex = after;
    }

    /// <summary>It awakens when it has been filled. Where code has removed the object, nobody misses it.</summary>
    private Component Add(Type type, SceneObject to)
    {
        if (to.IsDestroyed) return null!;
        Component it = to.Attach((Component)Activator.CreateInstance(type)!, awakens: false);
        added.Add(it);
        return it;
    }

    private void Fill(TemplateContent before, in TemplateCopy old, int[] components)
    {
        Dictionary<(int, ComponentField), TemplateFill> known = before.Fills.ToDictionary(static it => (it.Component, it.Field));
        foreach (TemplateFill fill in content.Fills)
        {
            bool isKnown = known.Remove((components[fill.Component], fill.Field), out TemplateFill? was);
            if (copy.Components[fill.Component] is not { IsDestroyed: false }) continue;
            if (!isKnown || !StructuralComparisons.StructuralEqualityComparer.Equals(fill.ValueIn(copy), was!.ValueIn(old))) fill.Apply(copy);
        }

        // What the text says no more.
        foreach (((int component, _), TemplateFill fill) in known)
            if (components.Contains(component) && !old.Components[component].IsDestroyed) fill.Undo(old.Components[component]);
    }

    private void Awaken()
    {
        foreach (Component it in added)
            if (it.SceneObject.ActiveInHierarchy) it.CreateOnce();
        foreach (Component it in added) it.RefreshEnabled();
        added.Clear();
    }
}
