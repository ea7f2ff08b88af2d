namespace Velmo.Engine;

/// <summary>Something that is set on a component of every copy.</summary>
internal abstract class TemplateFill(int component, ComponentField field)
{
    public int Component { get; } = component;

    public ComponentField Field { get; } = field;

    /// <summary>What is set on this copy. Equal values need not be set twice.</summary>
    public abstract object? ValueIn(in TemplateCopy copy);

    public virtual void Apply(in TemplateCopy copy) => Field.Set(copy.Components[Component], ValueIn(copy));

    /// <summary>Goes back to what the class itself says.</summary>
    public virtual void Undo(Component on) => Field.Set(on, Field.Get(Activator.CreateInstance(on.GetType())!));
}

/// <summary>The same value for all copies; an array is each copy's own.</summary>
internal sealed class ValueFill(int component, ComponentField field, object? value) : TemplateFill(component, field)
{
    public override object? ValueIn(in TemplateCopy copy) => value is Array array ? array.Clone() : value;
}

/// <summary>A part of the same copy.</summary>
internal sealed class ReferenceFill(int component, ComponentField field, TemplateReference reference) : TemplateFill(component, field)
{
    public override object ValueIn(in TemplateCopy copy) => reference.In(copy);
}

internal sealed class ReferencesFill(int component, ComponentField field, TemplateReference[] references) : TemplateFill(component, field)
{
    private readonly Type element = field.ValueType.GetElementType()!;

    public override object ValueIn(in TemplateCopy copy)
    {
        var array = Array.CreateInstance(element, references.Length);
        for (int i = 0; i < references.Length; i++) array.SetValue(references[i].In(copy), i);
        return array;
    }
}

/// <summary>An operation of a component that hears of an event, with a value of its own if one is given.</summary>
internal sealed class ListenerFill(int component, ComponentField field, int listener, string operation, string? value)
    : TemplateFill(component, field)
{
    public override object ValueIn(in TemplateCopy copy) => (copy.Components[listener], operation, value);

    public override void Apply(in TemplateCopy copy)
    {
        Component owner = copy.Components[Component];
        Undo(owner);
        if (!ListenersOf(owner).TryBind(copy.Components[listener], operation, value))
            Log.Error($"{owner}: {Field.Name} has no use for the operation \"{operation}\" with what it is given");
    }

    public override void Undo(Component on) => ListenersOf(on).Unbind();

    private IListenerList ListenersOf(Component owner) => (IListenerList)Field.Get(owner)!;
}

/// <summary>An object of the template, its transform, or one of the components.</summary>
internal readonly record struct TemplateReference(int Object, int Component, bool IsTransform)
{
    public object In(in TemplateCopy copy) =>
        Component >= 0 ? copy.Components[Component] : IsTransform ? copy.Objects[Object].Transform : copy.Objects[Object];
}
