namespace Velmo;

/// <summary>With whom a concert is seen.</summary>
public enum VirtualLvePlayMode
{
    Solo = 0,
    Multi = 1,
}
