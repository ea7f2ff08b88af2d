/*
 * Names the targets that MenuTransition understands; the numbers are written out, so moving a line
 * does not change them.
 */
namespace Velmo;

/// <summary>Where the menu leads.</summary>
public enum MenuTransitionType
{
    UnDefined = 0,
    Exchange = 1,
    Honor = 2,
    VirtualLiveSetting = 3,
    StampSetting = 4,
    Information = 5,
    Option = 6,
    Migration = 7,
    Support = 8,
    Inventory = 9,
    Notation = 10,
    Title = 11,
    Home = 12,
}
