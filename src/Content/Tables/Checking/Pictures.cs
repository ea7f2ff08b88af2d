/*
 * Works out from the rows which picture each thing needs and in which bundle. Of walks the tables
 * one after another and hands out the picture with its row and table, so that AssetCheck can look
 * for it and trace a fault to the row. Stories also go through OfStory, which adds the pictures
 * that chapters and special stories have in common.
 */
namespace Velmo.Content;

/// <summary>The pictures of things, as the game finds them: by number or by the name in their row.</summary>
internal static class Pictures
{
    /// <summary>
    /// Runs only as far as the caller walks it, so a table that is null throws in the middle of the
    /// walk and not at the call. All tables used here must be loaded before.
    /// </summary>
    public static IEnumerable<(string Bundle, string Picture, object Row, string Table)> Of(MaserDataAll tables)
    {
        // Materials go by number, so row 7 needs "material7"; practice tickets and boost items do
        // likewise, and their names change with the id.
        foreach (MasterMaterial row in tables.materials!) yield return ("thumbnail/material", $"material{row.id}", row, "materials");
        foreach (MasterAreaItem row in tables.areaItems!) yield return ("thumbnail/areaitem", row.assetbundleName!, row, "areaItems");
        foreach (MasterPracticeTicket row in tables.practiceTickets!)
            yield return ("thumbnail/practice_ticket", $"ticket{row.id}", row, "practiceTickets");
        foreach (MasterSkillPracticeTicket row in tables.skillPracticeTickets!)
            yield return ("thumbnail/skill_practice_ticket", $"ticket{row.id}", row, "skillPracticeTickets");
        foreach (MasterBoostItem row in tables.boostItems!) yield return ("thumbnail/boost_item", $"boost_item{row.id}", row, "boostItems");
        foreach (MasterGachaTicket row in tables.gachaTickets!)
            yield return ("thumbnail/gacha_ticket", row.assetbundleName!, row, "gachaTickets");
        foreach (MasterGachaCeilItem row in tables.gachaCeilItems!)
            yield return ("thumbnail/gacha_item", row.assetbundleName!, row, "gachaCeilItems");
        // A costume needs two pictures in the same bundle: its own, and the one whose name is
        // worked out from the whole row.
        foreach (MasterCostume3D row in tables.costume3ds!)
        {
            yield return ("thumbnail/costume", row.assetbundleName!, row, "costume3ds");
            yield return ("thumbnail/costume", AssetBundleNames.GetCostumeDropFileName(row), row, "costume3ds");
        }

        foreach (MasterAvatarCostume row in tables.avatarCostumes!)
            yield return ("thumbnail/avatar_costume", row.assetbundleName!, row, "avatarCostumes");
        foreach (MasterAvatarAccessory row in tables.avatarAccessories!)
            yield return ("thumbnail/avatar_accessory", row.assetbundleName!, row, "avatarAccessories");
        foreach (MasterAvatarCoordinate row in tables.avatarCoordinates!)
            yield return ("thumbnail/avatar_coordinate", row.assetbundleName!, row, "avatarCoordinates");
        foreach (MasterAvatarMotion row in tables.avatarMotions!)
            yield return ("thumbnail/avatar_motion", row.assetbundleName!, row, "avatarMotions");
        foreach (MasterPenlight row in tables.penlights!) yield return ("thumbnail/penlight", row.assetbundleName!, row, "penlights");
        foreach (MasterVirtualItem row in tables.virtualItems!)
            yield return ("thumbnail/virtual_live_item", row.assetbundleName!, row, "virtualItems");
        foreach (MasterVirtualLive row in tables.virtualLives!) yield return (AssetBundleNames.GetVirtualLiveBannerBundleName(row.assetbundleName), row.assetbundleName!, row, "virtualLives");
        // Chapters lie inside the rows of "unitStories" and have no table of their own here, so
        // the chapter is handed out as the row under that table's name.
        foreach (MasterUnitStoryChapter chapter in tables.unitStories!.SelectMany(static story => story.chapters!))
        {
            // This bundle goes by the chapter's number, while the picture in it and the bundles of
            // OfStory go by the chapter's own name.
            yield return (AssetBundleNames.GetStoryChapterImageName($"chapter{chapter.chapterNo}"), chapter.assetbundleName!, chapter, "unitStories");
            foreach ((string bundle, string picture) in OfStory(chapter.assetbundleName!, chapter.episodes!)) yield return (bundle, picture, chapter, "unitStories");
        }

        foreach (MasterSpecialStory story in tables.specialStories!)
        {
            yield return (AssetBundleNames.GetStoryChapterImageName(story.assetbundleName), story.assetbundleName!, story, "specialStories");
            foreach ((string bundle, string picture) in OfStory(story.assetbundleName!, story.episodes!)) yield return (bundle, picture, story, "specialStories");
        }
    }

    /// <summary>
    /// Title and background have fixed names in bundles of the story's own, and the episodes share
    /// a third bundle. With the image that Of adds, a story of three episodes needs six pictures.
    /// </summary>
    private static IEnumerable<(string Bundle, string Picture)> OfStory(string name, IEnumerable<IMasterStoryEpisode> episodes) =>
    [
        (AssetBundleNames.GetStoryTitleImageName(name), "story_title_image"),
        (AssetBundleNames.GetStoryBackgroundName(name), "background"),
        .. episodes.Select(episode => (AssetBundleNames.GetStoryEpisodeImageName(name), episode.AssetbundleName!)),
    ];
}
