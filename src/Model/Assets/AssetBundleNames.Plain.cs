/*
 * Names bundles by building text alone: the catalogue is not asked, so a name from here may belong
 * to no bundle. Methods without a parameter give one fixed bundle for a whole kind, while the
 * others put the given name into that kind's folder. A null name counts as empty text and leaves a
 * path such as area/ instead of throwing. The paths are what the bundles are found by, so they
 * have to stay as they are even where a method's name is spelled differently.
 */
using System.Globalization;

namespace Velmo;

public static partial class AssetBundleNames
{
    /// <summary>
    /// This and the other thumbnail methods name one bundle for the whole kind, so the single
    /// picture has to be picked inside it by a file name.
    /// </summary>
    public static string GetCharacterThumbnailName() => "thumbnail/chara";

    /// <summary>
    /// One bundle for the small jackets of all songs; GetMusicJacketName gives a bundle for each
    /// jacket name instead.
    /// </summary>
    public static string GetMusicJacketThumbnailName() => "thumbnail/music_jacket";

    /// <summary>
    /// Holds the small pictures only; the area item itself comes from GetAreaItemName.
    /// </summary>
    public static string GetAreaitemThumbnailName() => "thumbnail/areaitem";

    public static string GetMaterialThumbnailName() => "thumbnail/material";

    public static string GetCommonMaterialThumbnailName() => "thumbnail/common_material";

    public static string GetPracticeTicketThumbnailName() => "thumbnail/practice_ticket";

    public static string GetSkillPracticeTicketThumbnailName() => "thumbnail/skill_practice_ticket";

    public static string GetGachaTicketThumbnailName() => "thumbnail/gacha_ticket";

    public static string GetTotalPowerThumbnailName() => "thumbnail/total_power";

    public static string GetGachaItemThumbnailName() => "thumbnail/gacha_item";

    public static string GetCostumeThumbnailName() => "thumbnail/costume";

    public static string GetAvatarCostumeThumbnailName() => "thumbnail/avatar_costume";

    public static string GetAvatarAccessoryThumbnailName() => "thumbnail/avatar_accessory";

    public static string GetAvatarCoordinateThumbnailName() => "thumbnail/avatar_coordinate";

    public static string GetAvatarMotionThumbnailName() => "thumbnail/avatar_motion";

    /// <summary>
    /// A bundle of its own beside avatar_motion, so having one of them does not bring the other.
    /// </summary>
    public static string GetAvatarMotionTrimThumbnailName() => "thumbnail/avatar_motion_trim";

    public static string GetPenglitThumbnailName() => "thumbnail/penlight";

    public static string GetVirtualLiveItemThumbnailName() => "thumbnail/virtual_live_item";

    public static string GetResourceBoxThumbnailName() => "thumbnail/resource_box";

    public static string GetCharacterRankExpThumbnailName() => "thumbnail/character_rank_exp";

    /// <summary>
    /// Lies among the thumbnails too, although the method's name does not say so.
    /// </summary>
    public static string GetBoostItemBundleName() => "thumbnail/boost_item";

    /// <summary>
    /// Lies at the top level, not in the stamp folder that GetStampBundleName uses.
    /// </summary>
    public static string GetStampBalloonBundleName() => "stamp_balloon";

    public static string GetGachaEffectAssetBundlelName() => "effect_asset/gacha";

    public static string GetEffectLessonBundleName() => "effect_asset/lesson/default";

    /// <summary>
    /// Horizontal and vertical labels are two bundles, and their files are named differently as
    /// well: chr_h_lb_ here, chr_v_lb_ for the vertical ones.
    /// </summary>
    public static string GetCharacterLabelAssetBundlelName() => "character/label";

    public static string GetCharacterLabelVerticalAssetBundlelName() => "character/label_vertical";

    public static string GetCharacterTrimAssetBundlelName() => "character/trim";

    public static string GetUnitBackgroundAssetBundleName() => "unit_background";

    /// <summary>
    /// One scenario bundle serves all profiles, while GetProfileStoryVoiceBundleName gives the
    /// voices a bundle for each name.
    /// </summary>
    public static string GetProfileStoryScenarioBundleName() => "scenario/profile";

    public static string GetVirtualLiveSquareName() => "virtual_live/lobby/square";

    public static string GetVirtualLiveAvatarMotionBundleName() => "virtual_live/avatar/motion";

    public static string GetAreaName(string? bundleName) => $"area/{bundleName}";

    public static string GetAreaItemName(string? bundleName) => $"areaitem/{bundleName}";

    public static string GetAreaBGMName(string? bundleName) => $"sound/area_bgm/{bundleName}";

    /// <summary>
    /// Voices go by the scenario's id, one bundle each, whereas GetActionSetScenarioName groups the
    /// scenarios by number.
    /// </summary>
    public static string GetActionSetScenarioVoiceName(string? scenarioId) => $"sound/actionset/voice/{scenarioId}";

    public static string GetWorldMapBackgroundName(string? bundleName) => $"worldmap/background/{bundleName}";

    public static string GetWorldMapContentName(string? bundleName) => $"worldmap/contents/{bundleName}";

    public static string GetHomeBannerName(string? bundleName) => $"home/banner/{bundleName}";

    /// <summary>
    /// Model and motion are separate bundles in sibling folders, so showing a moving figure takes
    /// both names.
    /// </summary>
    public static string GetLive2DModelName(string? bundleName) => $"live2d/model/{bundleName}";

    public static string GetModel2DMotionName(string? bundleName) => $"live2d/motion/{bundleName}";

    public static string GetStoryChapterImageName(string? bundleName) => $"story/chapter_image/{bundleName}";

    public static string GetStoryEpisodeImageName(string? bundleName) => $"story/episode_image/{bundleName}";

    public static string GetStoryBackgroundName(string? bundleName) => $"story/background/{bundleName}";

    public static string GetStoryTitleImageName(string? bundleName) => $"story/title_image/{bundleName}";

    public static string GetUnitStoryScenarioBundleName(string? bundleName) => $"scenario/unitstory/{bundleName}";

    public static string GetSpecialStoryScenarioBundleName(string? bundleName) => $"scenario/special/{bundleName}";

    /// <summary>
    /// The same path as GetMemberStillName: for one name, the card's story and its still come from
    /// a single bundle. Changing one folder without the other splits them.
    /// </summary>
    public static string GetCardStoryScenarioBundleName(string? bundleName) => $"character/member/{bundleName}";

    public static string GetScenarioBackgroundName(string? bundleName) => $"scenario/background/{bundleName}";

    public static string GetScenarioMovieName(string? bundleName) => $"scenario/movie/{bundleName}";

    public static string GetScenarioEffectName(string? bundleName) => $"scenario/effect/{bundleName}";

    /// <summary>
    /// Sound lies under sound/scenario, apart from the backgrounds, movies and effects, which lie
    /// under scenario.
    /// </summary>
    public static string GetScenarioBgmName(string? bundleName) => $"sound/scenario/bgm/{bundleName}";

    public static string GetScenarioSEName(string? bundleName) => $"sound/scenario/se/{bundleName}";

    /// <summary>
    /// Gives the same path as GetProfileStoryVoiceBundleName, so the names handed to the two must
    /// differ if the voices do.
    /// </summary>
    public static string GetUnitStoryVoiceBundleName(string? bundleName) => $"sound/scenario/voice/{bundleName}";

    public static string GetProfileStoryVoiceBundleName(string? bundleName) => $"sound/scenario/voice/{bundleName}";

    /// <summary>
    /// Kept apart from the full voices by its folder, so one name can have both kinds.
    /// </summary>
    public static string GetScenarioPartVoiceBundleName(string? bundleName) => $"sound/scenario/part_voice/{bundleName}";

    public static string GetTutorialStoryVoiceBundleName(string? bundleName) => $"sound/tutorial_scenario/voice/{bundleName}";

    public static string GetCardStoryVoiceBundleName(string? bundleName) => $"sound/card_scenario/voice/{bundleName}";

    public static string GetSystemLive2DVoiceBundleName(string? bundleName) => $"sound/system_live2d/voice/{bundleName}";

    public static string GetSystemVoiceBundleName(string? bundleName) => $"sound/system/voice/{bundleName}";

    public static string GetGachaVoiceBundleName(string? bundleName) => $"sound/gacha/get_voice/{bundleName}";

    public static string GetMemberStillName(string? bundleName) => $"character/member/{bundleName}";

    public static string GetMemberSmallName(string? bundleName) => $"character/member_small/{bundleName}";

    /// <summary>
    /// The cutout and its trm variant differ in the folder alone; the same name works for both, and
    /// for the small and gacha pictures.
    /// </summary>
    public static string GetMemberCutOutName(string? bundleName) => $"character/member_cutout/{bundleName}";

    public static string GetMemberTrmCardAssetBundleName(string? bundleName) => $"character/member_cutout_trm/{bundleName}";

    public static string GetMemberGachaCardAssetBundleName(string? bundleName) => $"character/member_gacha/{bundleName}";

    public static string GetMusicJacketName(string? bundleName) => $"music/jacket/{bundleName}";

    /// <summary>
    /// The long version, without a substitute: unlike GetMusicShortName, a missing song still gives
    /// its own name here.
    /// </summary>
    public static string GetLiveMusicName(string? bundleName) => $"music/long/{bundleName}";

    /// <summary>
    /// Wants the complete name with its ending. The overload below makes it from a song's id: 12
    /// gives music/music_score/0012_01.
    /// </summary>
    public static string GetLiveMusicScoreName(string? bundleName) => $"music/music_score/{bundleName}";

    /// <summary>All charts of a song, and what is sung when.</summary>
    public static string GetLiveMusicScoreName(int musicId) => GetLiveMusicScoreName(string.Create(CultureInfo.InvariantCulture, $"{musicId:0000}_01"));

    /// <summary>
    /// Tap sounds have a folder of their own; the other live sounds lie under live/sound/live_se.
    /// </summary>
    public static string GetLiveTapSeName(string? bundleName) => $"live/tap_se/{bundleName}";

    public static string GetLiveSEBundleName(string? bundleName) => $"live/sound/live_se/{bundleName}";

    public static string GetShaderGroupName(string? bundleName) => $"shader/{bundleName}";

    public static string GetMenuBGMName(string? bundleName) => $"sound/menu/menu_bgm/{bundleName}";

    /// <summary>
    /// The two kinds of 2D video share no folder, so the caller has to know which kind a song has
    /// before asking.
    /// </summary>
    public static string Get2DModeVelmoMVAssetBundleName(string? bundleName) => $"live/2dmode/velmo_mv/{bundleName}";

    public static string Get2DModeOriginalMVAssetBundleName(string? bundleName) => $"live/2dmode/original_mv/{bundleName}";

    public static string Get2DModeImageAssetBundleName(string? bundleName) => $"live/2dmode/image/{bundleName}";

    /// <summary>
    /// For motions not tied to one character; GetModel3DMotionBundleName chooses those that depend
    /// on who moves.
    /// </summary>
    public static string GetModel3DCommonMotionBundleName(string? bundleName) => $"model3d/motion/common/{bundleName}";

    public static string GetStageObjectBundleName(string? bundleName) => $"model3d/model/stage_object/{bundleName}";

    /// <summary>
    /// The name stands in the middle: spring gives gacha/spring/screen, beside the logos at
    /// gacha/spring/logo/.
    /// </summary>
    public static string GetGachaScreenName(string? bundleName) => $"gacha/{bundleName}/screen";

    public static string GetHonorBundleName(string? bundleName) => $"honor/{bundleName}";

    /// <summary>
    /// Gives the stamp's own name even if the server lacks it; GetStampDummyBundleName is the one
    /// that falls back.
    /// </summary>
    public static string GetStampBundleName(string? bundleName) => $"stamp/{bundleName}";

    /// <summary>
    /// Images lie directly in the tutorial folder, so an image name beginning with movie/ or slide/
    /// would land among the movies or slides.
    /// </summary>
    public static string GetTutorialImageName(string? bundleName) => $"tutorial/{bundleName}";

    public static string GetTutorialMovieName(string? bundleName) => $"tutorial/movie/{bundleName}";

    public static string GetTutorialSlideName(string? bundleName) => $"tutorial/slide/{bundleName}";

    /// <summary>
    /// The avatar's model, decoration, skin and penlight are separate bundles, each found by its
    /// own name.
    /// </summary>
    public static string GetVirtualLiveAvatarBundleName(string? bundleName) => $"virtual_live/avatar/model/{bundleName}";

    public static string GetVirtualLiveAvatarDecorationBundleName(string? bundleName) => $"virtual_live/avatar/decoration/{bundleName}";

    public static string GetVirtualLiveAvatarSkinBundleName(string? bundleName) => $"virtual_live/avatar/skin/{bundleName}";

    public static string GetVirtualLivePenlightBundleName(string? bundleName) => $"virtual_live/avatar/penlight/{bundleName}";

    public static string GetVirtualLiveItemBundleName(string? bundleName) => $"virtual_live/item/{bundleName}";

    /// <summary>
    /// Motion, breath and facial lie side by side under performer, so one name can be used for all
    /// three.
    /// </summary>
    public static string GetVirtualLivePerformerMotionBundleName(string? bundleName) => $"virtual_live/performer/motion/{bundleName}";

    public static string GetVirtualLivePerformerBreathBundleName(string? bundleName) => $"virtual_live/performer/breath/{bundleName}";

    public static string GetVirtualLivePerformerFacialBundleName(string? bundleName) => $"virtual_live/performer/facial/{bundleName}";

    /// <summary>
    /// Sounds, voices, scenarios and music of the performers lie under mc, the folder in which
    /// GetVirtualLiveMCName looks as well.
    /// </summary>
    public static string GetVirtualLivePerformerSeBundleName(string? bundleName) => $"virtual_live/mc/se/{bundleName}";

    public static string GetVirtualLivePerformerVoiceBundleName(string? bundleName) => $"virtual_live/mc/voice/{bundleName}";

    public static string GetVirtualLivePerformerScenarioBundleName(string? bundleName) => $"virtual_live/mc/scenario/{bundleName}";

    public static string GetVirtualLivePerformerBGMBundleName(string? bundleName) => $"virtual_live/mc/bgm/{bundleName}";

    /// <summary>
    /// Not the folder of GetVirtualLiveEffectBundleName, which has a further live/ in its path; the
    /// two are easily confused.
    /// </summary>
    public static string GetVirtualLivePerformerEffectBundleName(string? bundleName) => $"virtual_live/effect/{bundleName}";

    public static string GetVirtualLivePerformanceDataBundleName(string? bundleName) => $"virtual_live/live/performance_data/{bundleName}";

    public static string GetVirtualLiveEffectBundleName(string? bundleName) => $"virtual_live/live/effect/{bundleName}";

    public static string GetVirtualLiveStageAnimationBundleName(string? bundleName) => $"virtual_live/live/stage_animation/{bundleName}";

    /// <summary>
    /// The model alone; its animation has the same name in the folder stage_performance_animation
    /// and has to be asked for separately.
    /// </summary>
    public static string GetVirtualLiveExtensionModelBundleName(string? bundleName) => $"virtual_live/live/stage_performance/{bundleName}";

    public static string GetVirtualLiveExtensionModelAnimationBundleName(string? bundleName) => $"virtual_live/live/stage_performance_animation/{bundleName}";

    public static string GetVirtualLiveBannerBundleName(string? bundleName) => $"virtual_live/select/banner/{bundleName}";

    /// <summary>
    /// Sounds of the show in general; those of the performers come from virtual_live/mc/se.
    /// </summary>
    public static string GetVirtualLiveSEBundleName(string? bundleName) => $"virtual_live/sound/se/{bundleName}";
}
