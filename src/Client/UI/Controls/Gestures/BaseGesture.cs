namespace Velmo;

/// <summary>Makes one movement of what fingers do on an area.</summary>
public abstract class BaseGesture(PointerHandler pointerHandler)
{
    protected PointerHandler PointerHandler => pointerHandler;

    public virtual void Bind()
    {
    }

    public virtual void Unbind()
    {
    }
}
