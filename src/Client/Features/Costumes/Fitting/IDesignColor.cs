/*
 * Lets DesignBase mark one colour as chosen and find it again.
 */
namespace Velmo;

public interface IDesignColor
{
    bool IsSelected { get; set; }
}
