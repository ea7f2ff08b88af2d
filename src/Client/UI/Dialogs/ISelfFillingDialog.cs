namespace Velmo;

/// <summary>A dialog that can be opened by its type alone, since it knows what to show.</summary>
public interface ISelfFillingDialog
{
    void Setup();
}
