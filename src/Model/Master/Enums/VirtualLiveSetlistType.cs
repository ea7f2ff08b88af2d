namespace Velmo;

/// <summary>What happens in a block of a concert.</summary>
public enum VirtualLiveSetlistType
{
    mc = 0,
    music = 1,
    bgm = 2,
}
