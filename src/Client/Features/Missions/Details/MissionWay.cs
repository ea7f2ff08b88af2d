/*
 * Describes where a mission is done and takes the player there. Of turns a mission type into a
 * way, in some cases through ToShop or ToTalkOf, which search master and user data and may find
 * nothing. The optional properties steer Go: Open comes first, then Shop or AreaId lead through
 * the town, and otherwise Screen is pushed with its Argument. IsOpen tells the dialog beforehand
 * whether its button may be pressed.
 */
namespace Velmo;

/// <summary>Where a mission is done. The button of its dialog leads there.</summary>
/// <param name="Word">On the button.</param>
internal sealed record MissionWay(string Word, MenuScreenType Screen)
{
    /// <summary>Where stamps are sold.</summary>
    private const int ShoppingArea = 3;

    /// <summary>Whose things newcomers are sent to.</summary>
    private const int FirstShoppingArea = 5;

    /// <summary>For a shop of the town: the way leads through its area.</summary>
    public MasterShop? Shop { get; init; }

    /// <summary>For something that is done in the town itself.</summary>
    public int AreaId { get; init; }

    /// <summary>What the screen wants to know.</summary>
    public object? Argument { get; init; }

    /// <summary>For what is done in a dialog, on the screen where one is.</summary>
    public Action? Open { get; init; }

    /// <summary>What opens it: a constant of <see cref="MasterFacility"/>.</summary>
    public string? Facility { get; init; }

    /// <summary>What one may have to do first.</summary>
    public string? Hint { get; init; }

    /// <summary>None when the town has none.</summary>
    public static MissionWay? ToTailor => ToShop("WORD_GO_COSTUME_SHOP", MenuScreenType.CostumeShopCharacterSelect, "live_costume");

    /// <summary>To the tailor, who has the piece ready.</summary>
    public static MissionWay? ToTailorFor(MasterCostume3D piece) =>
        ToShop("WORD_GO_COSTUME_SHOP", MenuScreenType.CostumeShop, "live_costume", _ => new ScreenLayerCostumeShop.Wish(piece.characterId, piece.id));

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>
    /// True as soon as one song has two vocals. Of then sends the player to the lives with a hint,
    /// and otherwise to the shop for vocals. A missing list or a song without vocals counts as no.
    /// </summary>
    private static bool HasOtherVoices => UserDataManager.Instance.MusicList?.userMusics?.Any(static song => song.userMusicVocals is { Length: > 1 }) == true;

    /// <summary>Off while there is no such screen, or while the player has not come far enough for it.</summary>
    public bool IsOpen => Manager.ExistsScreen(Screen) && (Facility is null || FacilityUtility.CheckReleased(Facility));

    /// <returns>None for what is done nowhere in particular.</returns>
    public static MissionWay? Of(string type, int characterId = 0) => type switch
    {
        "clear_live" or "player_rank" or MasterNormalMission.CHANGE_DANCE_FORMATION => new("WORD_GO_LIVETOP", MenuScreenType.LiveTop),
        MasterCharacterMission.PLAY_LIVE or MasterCharacterMission.LIVE_CLEAR or MasterBeginnerMission.CLEAR_MULTI_LIVE =>
            new("WORD_GO_LIVE", MenuScreenType.LiveTop),
        MasterNormalMission.CHANGE_LIVE2D_COSTUME => new("WORD_GO_SINGERS", MenuScreenType.LiveTop),
        MasterNormalMission.INHERIT_DATA => new("WORD_GO_PASSWORD", MenuScreenType.LiveTop) { Open = ShowPassword },
        MasterNormalMission.SET_VIRTUAL_LIVE_STAMP => new("WORD_GO_STAMPS", MenuScreenType.StampSetting),
        MasterNormalMission.CLEAR_SOLO_CHALLENGE or MasterNormalMission.CLEAR_DUO_CHALLENGE_LIVE =>
            new("WORD_GO_CHALLENGE_LIVE", MenuScreenType.ChallengeLiveCharacterSelect) { Facility = MasterFacility.FACILITY_TYPE_CHALLENGE_LIVE },
        MasterNormalMission.EQUIP_ANOTHER_COSTUME_3D => new("WORD_GO_COSTUME_SELECT", MenuScreenType.LiveCostumeCharacterSelect),
        MasterBeginnerMission.EQUIP_COSTUME => new("WORD_GO_COSTUME_LIVE_SHOP", MenuScreenType.LiveCostumeCharacterSelect),
        MasterNormalMission.CHARACTER_RANK_5 => new("WORD_GO_CHARACTER_RANK", MenuScreenType.CharacterRankCharacterSelect),
        MasterNormalMission.SET_HONOR => new("WORD_GO_PROFILE", MenuScreenType.PlayerProfile),
        MasterNormalMission.PLAY_MULTI_LIVE or MasterNormalMission.PLAY_PRIVATE_MULTI_LIVE => new("WORD_GO_MULTI_LIVE", MenuScreenType.MultiRoomSelect),
        MasterBeginnerMission.CLEAR_VIRTUAL_LIVE => new("WORD_GO_VIRTUAL_LIVE", MenuScreenType.VirtualLiveSelect),
        MasterCharacterMission.COLLECT_CARD => new("WORD_GO_GACHA", MenuScreenType.GachaSelect),
        MasterNormalMission.SKILL_LEVEL_2 or MasterCharacterMission.SKILL_EXP =>
            new("WORD_GO_SKILL_PRACTICE", MenuScreenType.PracticeCardSelect) { Argument = CardGrowthType.SkillPractice, Facility = MasterFacility.FACILITY_TYPE_SKILL_PRACTICE },
        MasterNormalMission.MASTER_RANK_2 or MasterCharacterMission.MASTER_RANK =>
            new("WORD_GO_MASTER_RANK", MenuScreenType.PracticeCardSelect) { Argument = CardGrowthType.MasterLesson },
        MasterCharacterMission.READ_EPISODE or MasterCharacterMission.READ_CARD_EPISODE_FIRST or MasterCharacterMission.READ_CARD_EPISODE_SECOND =>
            new("WORD_GO_MEMBER_LIST", MenuScreenType.CardList),
        MasterNormalMission.MAKE_RARE_COSTUME_3D or MasterNormalMission.MAKE_ANOTHER_COLOR_COSTUME_3D or MasterBeginnerMission.MAKE_COSTUME =>
            ToTailor,
        MasterCharacterMission.COLLECT_COSTUME_3D => ToShop("WORD_GO_COSTUME_SHOP", MenuScreenType.CostumeShop, "live_costume", _ => characterId),
        MasterCharacterMission.COLLECT_STAMP => new("WORD_GO_SHOPPING_MALL", MenuScreenType.Home) { AreaId = ShoppingArea },
        MasterCharacterMission.READ_AREA_TALK => ToTalkOf(characterId),
        MasterNormalMission.PLAY_LIVE_ANOTHER_VOCAL when HasOtherVoices => new("WORD_GO_LIVE", MenuScreenType.LiveTop) { Hint = "MSG_CHOOSE_VOICES" },
        MasterNormalMission.PLAY_LIVE_ANOTHER_VOCAL =>
            ToShop("WORD_GO_ANOTHER_VO_SHOP", MenuScreenType.AnotherVocalShop, "music_vocal", static shop => shop.id),
        MasterBeginnerMission.BUY_AREA_ITEM => ToShop("WORD_GO_AREA_SHOP", MenuScreenType.AreaShop, MasterShop.TYPE_NORMAL, static shop => shop.id, FirstShoppingArea),
        MasterBeginnerMission.BUY_MUSIC => ToShop("WORD_GO_MUSIC_SHOP", MenuScreenType.MusicShop, "music", static shop => shop.id),
        _ when type.StartsWith("read_unit_story_", StringComparison.Ordinal) => new("WORD_GO_STORY", MenuScreenType.StoryTop) { Argument = ScreenLayerStoryTop.PageType.UnitStory },
        _ => null,
    };

    /// <summary>
    /// The first kind that fits wins. The way for INHERIT_DATA names LiveTop as its screen, but has
    /// Open set, so the password dialog opens and no screen is pushed.
    /// </summary>
    public void Go()
    {
        if (Open is not null)
        {
            Open();
            return;
        }

        // Area 0 stands for no area, so a way with neither shop nor area goes on to the plain push
        // below.
        if (Shop is not null || AreaId != 0)
        {
            // The guide belongs to the layer of Home, so Home has to be active before it is asked
            // for.
            if (!Manager.IsActiveScreen(MenuScreenType.Home)) Manager.ChangeUIScreen(MenuScreenType.Home);
            var guide = Manager.GetLayerComponent<ITownGuide>(MenuScreenType.Home);
            // Here Screen is the shop's own screen and goes to the guide together with the
            // argument. The way for COLLECT_STAMP has no shop, so it only changes to area 3.
            if (Shop is not null) guide?.ChangeAreaAndFocusShop(Screen, Shop.areaId, Argument);
            else guide?.ChangeArea(AreaId);
            return;
        }

        // Set before the push, so that the new screen finds it, such as
        // CardGrowthType.SkillPractice for the skill missions.
        if (Argument is not null) Manager.BootArgObject = Argument;
        Manager.PushUIScreen(Screen);
    }

    private static void ShowPassword()
    {
        if (Manager.Show1ButtonDialog<InheritTopDialog>() is not { } dialog) return;
        dialog.Setup(InheritMode.Setting);
        // The list of missions, if its screen is there, is refreshed once the player is done with
        // the dialog.
        dialog.OnClose += static () => Manager.GetLayerComponent<ScreenLayerMission>(MenuScreenType.Mission)?.Refresh();
    }

    /// <summary>To where a singer has news, or at least is, or else to anybody. None when nobody is out.</summary>
    private static MissionWay? ToTalkOf(int characterId)
    {
        // These numbers are a ranking that Max and MaxBy compare, so news must stay the highest
        // and elsewhere the lowest.
        const int elsewhere = 0, here = 1, hasNews = 2;
        MasterDataManager master = MasterDataManager.Instance;
        // Areas without scenes are dropped first, because Max throws on an empty array of scenes.
        // Each area is rated by its best scene, equal ratings form a group, and the highest group
        // stays. Areas rated 1, 2, 0 and 2 leave the two rated 2.
        IGrouping<int, UserArea>? best = (UserDataManager.Instance.AreaList?.userAreas ?? []).Where(static area => area.actionSets is { Length: > 0 })
            .GroupBy(area => area.actionSets!.Max(InterestOf)).MaxBy(static areas => areas.Key);
        // MaxBy gives null when no area has a scene at all.
        if (best is null) return null;
        // One area of the best group is drawn by chance, so the way may differ from call to call.
        // The hint is left out only where unread talk waits; ratings 0 and 1 both get it.
        return new("WORD_GO_AREA", MenuScreenType.Home)
        {
            AreaId = best.ElementAt(RandomNumbers.General.Range(0, best.Count())).areaId, Hint = best.Key == hasNews ? null : "MSG_SONGS_BRING_TALKS",
        };

        // An unread scene without the singer still rates 0, as it is no news of theirs.
        int InterestOf(UserActionSet scene) => !IsThere(scene) ? elsewhere : scene.status == UserActionSet.ACTION_SET_STATUS_UNREAD ? hasNews : here;

        // The scene lists ids of 2D characters, not of singers, so each is looked up first and its
        // characterId compared. Missing master data counts as not being there.
        bool IsThere(UserActionSet scene) => master.GetMasterActionSet(scene.id)?.characterIds?.Any(
            person => master.GetMasterCharacter2D(person) is { characterType: MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER } singer && singer.characterId == characterId) == true;
    }

    /// <summary>
    /// The argument comes as a function because it may need the shop that is found here, such as
    /// its id.
    /// </summary>
    private static MissionWay? ToShop(string word, MenuScreenType screen, string shopType, Func<MasterShop, object>? argument = null, int areaId = 0)
    {
        // The first shop of the type wins, and area 0 accepts it anywhere. BUY_AREA_ITEM asks for
        // area 5, so a shop of the same type in area 3 is passed over.
        MasterShop? shop = MasterDataManager.Instance.GetMasterShopMap()?.Values
            .FirstOrDefault(it => it.shopType == shopType && (areaId == 0 || it.areaId == areaId));
        if (shop is not null) return new MissionWay(word, screen) { Shop = shop, Argument = argument?.Invoke(shop) };
        LogUtility.LogError("shop is not found.");
        // The dialog takes null as no way and then calls ShowOnlyWayOut.
        return null;
    }
}
