/*
 * Describes an amount by id, type, level and quantity, where the first three together say what the
 * thing is. AddUp groups by those three and sums the quantities, so entries that differ in any of
 * them stay apart. Of turns a box into one resource: an expanding box gives only its first detail,
 * another box gives its own id and type with level and quantity 0, and a missing or empty box
 * gives null.
 */
namespace Velmo;

/// <summary>One quantity of one kind of thing that the player gets, holds or pays.</summary>
[MessagePackObject(true)]
public sealed class UserResource
{
    /// <summary>
    /// These strings are data values that are compared exactly, and some do not follow their
    /// constant's name, so take the constant instead of spelling the value.
    /// </summary>
    public const string RESOURCE_TYPE_COIN = "coin";
    public const string RESOURCE_TYPE_VIRTUAL_COIN = "virtual_coin";
    public const string RESOURCE_TYPE_MATERIAL = "material";
    public const string RESOURCE_TYPE_AREAITEM = "area_item";
    public const string RESOURCE_TYPE_MUSIC = "music";
    public const string RESOURCE_TYPE_MUSIC_DIFFICULTY = "music_difficulty";
    public const string RESOURCE_TYPE_MUSIC_VOCAL = "music_vocalitem";
    /// <summary>
    /// Jewels and paid jewels are different types, so AddUp never merges them.
    /// </summary>
    public const string RESOURCE_TYPE_JEWEL = "jewel";
    public const string RESOURCE_TYPE_PAID_JEWEL = "paid_jewel";
    public const string RESOURCE_TYPE_CARD = "card";
    public const string RESOURCE_TYPE_COSTUME = "costume_3d";
    public const string RESOURCE_TYPE_PRACTICE_TICKET = "practice_ticket";
    public const string RESOURCE_TYPE_SKILL_PRACTICE_TICKET = "skill_practice_ticket";
    public const string RESOURCE_TYPE_MASTER_LESSON = "master_lesson";
    public const string RESOURCE_TYPE_STAMP = "stamp";
    public const string RESOURCE_TYPE_BOOST_ITEM = "boost_item";
    public const string RESOURCE_TYPE_GACHA_CEIL_ITEM = "gacha_ceil_item";
    public const string RESOURCE_TYPE_GACHA_TICKET = "gacha_ticket";
    public const string RESOURCE_TYPE_HONOR = "honor";
    public const string RESOURCE_TYPE_AVATAR_SKIN_COLOR = "avatar_skin_color";
    public const string RESOURCE_TYPE_AVATAR_COSTUME = "avatar_costume";
    public const string RESOURCE_TYPE_AVATAR_ACCESSORY = "avatar_accessory";
    public const string RESOURCE_TYPE_AVATAR_MOTION = "avatar_motion";
    public const string RESOURCE_TYPE_LUMARIC_PASS = "lumaric_pass";
    public const string RESOURCE_TYPE_AVATAR_COORDINATE = "avatar_coordinate";
    public const string RESOURCE_TYPE_PENLIGHT = "penlight";
    public const string RESOURCE_TYPE_TOTAL_POWER = "total_power";
    public const string RESOURCE_TYPE_CHARACTER_RANK_EXP = "character_rank_exp";

    /// <summary>
    /// Says little without resourceType: 3 as a card and 3 as a material are different things.
    /// </summary>
    public int resourceId;
    public string? resourceType;
    /// <summary>
    /// Part of what AddUp groups by, so levels 1 and 2 of one thing stay two entries.
    /// </summary>
    public int resourceLevel;
    /// <summary>
    /// Two entries of 100 and 50 with equal id, type and level add up to 150. The sum is checked
    /// and throws when it exceeds an int.
    /// </summary>
    public int quantity;

    /// <summary>
    /// Tells the serializer to start from an empty object and set the fields by key, rather than
    /// choose a constructor with parameters, whose names differ from those keys.
    /// </summary>
    [SerializationConstructor]
    public UserResource()
    {
    }

    public UserResource(int id, string? type, int level, int amount)
    {
        resourceId = id;
        resourceType = type;
        resourceLevel = level;
        quantity = amount;
    }

    /// <summary>
    /// Copies the four values, so later changes to the quantity here do not reach the box's detail.
    /// </summary>
    public UserResource(ResourceBoxDetail boxDetail)
        : this(boxDetail.resourceId, boxDetail.resourceType, boxDetail.resourceLevel, boxDetail.resourceQuantity)
    {
    }

    /// <summary>A head or a body to wear.</summary>
    public static UserResource OfCostume(int costume3dId) => new(costume3dId, RESOURCE_TYPE_COSTUME, 1, 1);

    /// <summary>Coins for one thing and coins for another are coins.</summary>
    public static UserResource[] AddUp(IEnumerable<UserResource> all) =>
    [
        .. all.GroupBy(static it => (it.resourceId, it.resourceType, it.resourceLevel)).Select(static same =>
            new UserResource(same.Key.resourceId, same.Key.resourceType, same.Key.resourceLevel, same.Sum(static it => it.quantity))),
    ];

    /// <summary>What a box shows: what lies in it, or itself when it does not want to be opened. None when it is empty.</summary>
    public static UserResource? Of(MasterResourceBox? box) => box is not { details: [var first, ..] } ? null
        : box.resourceBoxType == MasterResourceBox.VIEW_TYPE_EXPAND ? new UserResource(first)
        : new UserResource(box.id, box.resourceBoxType, 0, 0);
}
