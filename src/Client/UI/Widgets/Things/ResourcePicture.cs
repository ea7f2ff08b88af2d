/*
 * Turns a resource's type and id into the bundle and file of its thumbnail. Of chooses by type:
 * some files have fixed names, some are numbered, and others take their name from a row of the
 * master data. An unlisted type gives null, whereas a missing row or name throws through Known, so
 * callers have to expect both.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>Where the picture of something that players own lies, and whether one asks how many there are.</summary>
internal readonly record struct ResourcePicture(string Bundle, string File, bool ShowsQuantity = false)
{
    /// <summary>
    /// Common and Material are bundles that several types share; the file name tells their pictures
    /// apart.
    /// </summary>
    private const string Common = "thumbnail/common_material", Material = "thumbnail/material";

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>None for a type that has no pictures of this kind.</summary>
    /// <exception cref="KeyNotFoundException">The master data do not have it.</exception>
    public static ResourcePicture? Of(UserResource resource)
    {
        int id = resource.resourceId;
        // Tickets and boost items are numbered straight from the id without a lookup, so an
        // unknown id does not throw here. Materials are looked up first: id 12 gives "material12".
        // An honor is numbered by its rarity plus one, so a rarity of 0 gives "honor_1". The guard
        // on the stamp always matches; it only binds the name, which serves as both the end of the
        // bundle's path and the file.
        return resource.resourceType switch
        {
            UserResource.RESOURCE_TYPE_COIN => new(Common, "coin", true),
            UserResource.RESOURCE_TYPE_VIRTUAL_COIN => new(Common, "virtual_coin", true),
            UserResource.RESOURCE_TYPE_JEWEL or UserResource.RESOURCE_TYPE_PAID_JEWEL => new(Common, "jewel", true),
            UserResource.RESOURCE_TYPE_MATERIAL => new(Material, Numbered("material", Known(Master.GetMasterMaterial(id), resource).id), true),
            UserResource.RESOURCE_TYPE_MASTER_LESSON => new(Material, Numbered("material", Known(Master.GetMasterMaterial(id), resource).id)),
            UserResource.RESOURCE_TYPE_AREAITEM => new("thumbnail/areaitem", Name(Master.GetMasterAreaItem(id)?.assetbundleName, resource), true),
            UserResource.RESOURCE_TYPE_PRACTICE_TICKET => new("thumbnail/practice_ticket", Numbered("ticket", id), true),
            UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET => new("thumbnail/skill_practice_ticket", Numbered("ticket", id), true),
            UserResource.RESOURCE_TYPE_BOOST_ITEM => new("thumbnail/boost_item", Numbered("boost_item", id), true),
            UserResource.RESOURCE_TYPE_GACHA_TICKET => new("thumbnail/gacha_ticket", Name(Master.GetGachaTicket(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_HONOR => new(Common, Numbered("honor_", (int)Known(Master.GetMasterHonor(id), resource).Rarity + 1)),
            UserResource.RESOURCE_TYPE_TOTAL_POWER => new("thumbnail/total_power", "total_power"),
            UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP => new("thumbnail/character_rank_exp", "character_rank_exp"),
            UserResource.RESOURCE_TYPE_COSTUME => new("thumbnail/costume", Name(Master.GetMasterCostume3D(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_AVATAR_COSTUME => new("thumbnail/avatar_costume", Name(Master.GetMasterAvatarCostume(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY => new("thumbnail/avatar_accessory", Name(Master.GetMasterAvatarAccessory(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_AVATAR_COORDINATE => new("thumbnail/avatar_coordinate", Name(Master.GetMasterAvatarCoordinate(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_AVATAR_MOTION => new("thumbnail/avatar_motion", Name(Master.GetMasterAvatarMotion(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_PENLIGHT => new("thumbnail/penlight", Name(Master.GetMasterPenlight(id)?.assetbundleName, resource)),
            UserResource.RESOURCE_TYPE_STAMP when Name(Master.GetMasterStamp(id)?.assetbundleName, resource) is var stamp => new($"stamp/{stamp}", stamp),
            UserResource.RESOURCE_TYPE_MUSIC => new("thumbnail/music_jacket", Name(Master.GetMasterMusicAll(id)?.music?.assetbundleName, resource)),
            _ => null,
        };
    }

    /// <summary>
    /// Serves rows and names alike, and puts the type and id into the message so that the missing
    /// entry can be found.
    /// </summary>
    private static T Known<T>(T? row, UserResource resource) where T : class =>
        row ?? throw new KeyNotFoundException($"The master data have no {resource.resourceType} {resource.resourceId}");

    /// <summary>
    /// The callers' ?. turns a missing row into a null name, so a missing row and a row without a
    /// name fail the same way. An empty name passes.
    /// </summary>
    private static string Name(string? name, UserResource resource) => Known(name, resource);

    /// <summary>
    /// The invariant culture keeps file names independent of the player's language settings.
    /// </summary>
    private static string Numbered(string name, int number) => name + number.ToString(CultureInfo.InvariantCulture);
}
