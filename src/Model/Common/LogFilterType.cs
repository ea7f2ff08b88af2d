namespace Kt;

/// <summary>The categories of detailed log output, combined in one mask.</summary>
[Flags]
public enum LogFilterType
{
    System = 1,
    API = 2,
    Live = 4,
    UI = 8,
    L2D = 16,
    Area = 32,
    Sound = 64,
    Multiplay = 128,
    Chat = 256,
    VirtualLive = 512,
    Adjust = 1024,
    IAP = 2048,
    FireBase = 4096,
}
