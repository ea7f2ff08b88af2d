/*
 * Makes the pictures for menu entries, notices, shops and busy signs. All lists them by name and
 * builds each through one of two factories: Sign puts a white icon on a coloured note head, Plain
 * draws a bare icon. Sprites.All takes the list into its own.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>The signs of the menu and of shops on the map, and the marks of its news.</summary>
internal static class MenuSprites
{
    /// <summary>
    /// The width given to Sign sets the whole picture, so one icon can serve several places: the
    /// shopping bag comes at 52, 72 and 92. An active form differs from its plain one in colour
    /// alone and can take its place without a shift.
    /// </summary>
    public static IEnumerable<AtlasPicture> All() =>
    [
        Sign("Icon_menu05", "sticker", Palette.Rose, 92),
        Sign("Icon_menu06", "newspaper", Palette.Sky, 92),
        Sign("Icon_menu07", "sliders-horizontal", Palette.Leaf, 92),
        Sign("Icon_menu08", "monitor-smartphone", Palette.Violet, 92),
        Plain("Icon_menu09", "life-buoy"),
        Plain("Icon_menu11", "backpack"),
        Plain("Icon_menu13", "scroll-text"),
        Plain("Icon_menu14", "log-out"),
        Plain("Icon_menu15", "house"),
        Plain("icon_menu_auto", "play"),
        Plain("icon_menu_auto_active", "play", Palette.Mint),
        Plain("icon_menu_fast", "fast-forward"),
        Plain("icon_menu_fast_active", "fast-forward", Palette.Mint),
        Sign("icon_notice", "megaphone", Palette.Sky, 64),
        Sign("icon_campaign", "gift", Palette.Rose, 64),
        Sign("icon_failure", "wrench", Palette.Soft, 64),
        Sign("icon_event", "calendar-heart", Palette.Sun, 64),
        Sign("icon_gacha", "sparkles", Palette.Violet, 64),
        Sign("icon_song", "music", Palette.Mint, 64),
        Sign("icon_update", "arrow-up", Palette.Leaf, 64),
        Sign("icon_shopArea", "shopping-bag", Palette.Sun, 52),
        Sign("icon_shopMucic", "disc-3", Palette.Violet, 52),
        Sign("icon_shopCostume", "shirt", Palette.Rose, 52),
        Sign("icon_shopStamp", "sticker", Palette.Mint, 52),
        Sign("icon_shopMovie", "clapperboard", Palette.Sky, 52),
        Sign("icon_shopVirtual", "shopping-bag", Palette.Sun, 92),
        Sign("icon_resultCheerPoint", "trophy", Palette.Rose, 92),
        Sign("icon_busy_shoping", "shopping-bag", Palette.Sun, 72),
        Sign("icon_busy_ranking", "trophy", Palette.Rose, 72),
    ];

    /// <summary>White on a note head of its own colour.</summary>
    private static AtlasPicture Sign(string name, string icon, SKColor color, float width) => new(name, width, width * 0.88f, brush =>
    {
        // All is a share of the width, and 0.44 is half the height of 0.88. For 92 the picture is
        // 80.96 high, the head 88.32 wide, the icon 44.16.
        brush.Note(width / 2, width * 0.44f, width * 0.96f, Palette.Mix(color, SKColors.White, 0.3f), color);
        brush.Icon(icon, width / 2, width * 0.44f, width * 0.48f, SKColors.White);
    });

    /// <summary>
    /// An overload, since a colour read at run time can't be the default value of a parameter.
    /// </summary>
    private static AtlasPicture Plain(string name, string icon) => Plain(name, icon, Palette.Soft);

    private static AtlasPicture Plain(string name, string icon, SKColor color) => new(name, 44, 44, brush => brush.Icon(icon, 22, 22, 42, color));
}
