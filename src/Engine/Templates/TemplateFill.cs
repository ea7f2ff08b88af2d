namespace Velmo.Engine;

/// <summary>Something that is set on a component of every copy.</summary>
internal abstract class TemplateFill(int component)
{
    protected int Component { get; } = component;

    public abstract void Apply(in TemplateCopy copy);
}

/// <summary>The same value for all copies; an array is each copy's own.</summary>
internal sealed class ValueFill(int component, ComponentField field, object? value) : TemplateFill(component)
{
    public override void Apply(in TemplateCopy copy) => field.Set(copy.Components[Component], value is Array array ? array.Clone() : value);
}

/// <summary>A part of the same copy.</summary>
internal sealed class ReferenceFill(int component, ComponentField field, TemplateReference reference) : TemplateFill(component)
{
    public override void Apply(in TemplateCopy copy) => field.Set(copy.Components[Component], reference.In(copy));
}

internal sealed class ReferencesFill(int component, ComponentField field, TemplateReference[] references) : TemplateFill(component)
{
    private readonly Type element = field.ValueType.GetElementType()!;

    public override void Apply(in TemplateCopy copy)
    {
        var array = Array.CreateInstance(element, references.Length);
        for (int i = 0; i < references.Length; i++) array.SetValue(references[i].In(copy), i);
        field.Set(copy.Components[Component], array);
    }
}

/// <summary>An operation of a component that hears of an event, with a value of its own if one is given.</summary>
internal sealed class ListenerFill(int component, ComponentField field, int listener, string operation, string? value) : TemplateFill(component)
{
    public override void Apply(in TemplateCopy copy)
    {
        var listeners = (IListenerList)field.Get(copy.Components[Component])!;
        if (!listeners.TryBind(copy.Components[listener], operation, value))
            Log.Error($"{copy.Components[Component]}: {field.Name} has no use for the operation \"{operation}\" with what it is given");
    }
}

/// <summary>An object of the template, its transform, or one of the components.</summary>
internal readonly record struct TemplateReference(int Object, int Component, bool IsTransform)
{
    public object In(in TemplateCopy copy) =>
        Component >= 0 ? copy.Components[Component] : IsTransform ? copy.Objects[Object].Transform : copy.Objects[Object];
}
