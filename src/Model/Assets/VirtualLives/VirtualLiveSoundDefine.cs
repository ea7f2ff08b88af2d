using System.Globalization;

namespace Velmo;

/// <summary>The sounds of what the audience throws and flashes.</summary>
public static class VirtualLiveSoundDefine
{
    public static string GetVirtualLiveItemSEDefine(int id) => string.Create(CultureInfo.InvariantCulture, $"SE_VL_ITEM_{id:000}");
}
