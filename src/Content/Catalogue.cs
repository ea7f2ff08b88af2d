/*
 * Gathers the recipes that the builder runs, and the exhibits to look at or listen to, from the
 * classes of each kind of content. Recipes sorts what it gathers, first by urgency through TurnOf
 * and then by effort, while Pictures and Sounds keep the order written here. Nothing is cached:
 * each call asks those classes again.
 */
using Velmo.Content.Areas;
using Velmo.Content.Areas.Scenes;
using Velmo.Content.Blinks;
using Velmo.Content.Booklet;
using Velmo.Content.Charts;
using Velmo.Content.Drawing;
using Velmo.Content.Evenings;
using Velmo.Content.Concerts;
using Velmo.Content.Costumes;
using Velmo.Content.Draws;
using Velmo.Content.FirstRun;
using Velmo.Content.Help;
using Velmo.Content.Icons;
using Velmo.Content.Items;
using Velmo.Content.Living;
using Velmo.Content.Movies;
using Velmo.Content.Music;
using Velmo.Content.Reveals;
using Velmo.Content.Shows;
using Velmo.Content.Small;
using Velmo.Content.Solid;
using Velmo.Content.Square;
using Velmo.Content.Stages;
using Velmo.Content.Stills;
using Velmo.Content.Stories;

namespace Velmo.Content;

/// <summary>Everything that the builder makes and shows. A new kind of content adds its lines here.</summary>
internal static class Catalogue
{
    /// <summary>Nobody shall wait for the title, nor for the pictures that pass the time after it; Vokari come first there.</summary>
    private static readonly string[] Urgent = ["title ", "picture Loading/longLoading_bg_vokari", "loop BGM_TITLE", "picture Loading/"];

    /// <summary>In the order in which they begin.</summary>
    public static IReadOnlyList<Recipe> Recipes()
    {
        // The order here decides only between recipes of equal turn and effort. No two may make
        // the same file in the same bundle, or Shelf.Add reports a fault.
        Recipe[] all =
        [
            .. AreaRecipes.All(), AreaNames.Recipe, .. ItemRecipes.All(), .. SceneRecipes.All(), .. ChartRecipes.All(), .. DrawingRecipes.All(), .. DrawRecipes.All(), .. BookletRecipes.All(), .. FirstRunRecipes.All(), .. HelpRecipes.All(), .. IconRecipes.All(), .. LivingRecipes.All(), .. Backdrops.All(), .. MusicRecipes.All(), .. BandMusic.All(),
            .. SmallRecipes.All(), .. StoryRecipes.All(), .. AirPictures.Recipes(), .. SolidRecipes.All(), .. CostumeRecipes.All(), .. MotionRecipes.All(), .. AudienceRecipes.All(), .. ItemEffects.Recipes(), .. DanceChecks.All(), .. PersonChecks.All(), .. StageRecipes.All(), .. RevealRecipes.All(), .. BlinkRecipes.All(), .. TemplateRecipes.All(), NightShore.Recipe, .. ShowRecipes.All(), .. ConcertRecipes.All(), .. EveningRecipes.All(), .. FilmRecipes.All(),
            .. StillPages.All().Select(DrawingRecipes.OfPicture), SquareRecipes.Recipe, SquareMusic.Recipe,
            .. StoryMusicRecipes.All(), .. StoryVoices.All(),
        ];
        // Urgency outweighs effort: "loop BGM_TITLE" with effort 1 begins before an ordinary step
        // of effort 30. The sort is stable, so ties stay as listed.
        return [.. all.OrderBy(TurnOf).ThenByDescending(recipe => recipe.Effort)];
    }

    /// <summary>
    /// Exhibit.ShowAll picks by name and then runs the chosen ones side by side, each writing to a
    /// path made from its name, so names must differ.
    /// </summary>
    public static IEnumerable<Exhibit> Pictures() =>
        [.. AreaRecipes.Exhibits(), ItemRecipes.Sheet, .. ChartExhibits.Pictures(), .. DrawingExhibits.All(), .. DrawRecipes.Pictures(), AirPictures.Sheet(), .. RevealRecipes.Sheets(), .. BookletRecipes.Pictures(), .. FirstRunRecipes.Pictures(), .. HelpRecipes.Pictures(), .. LivingSheets.All(), .. SmallSheets.All(), .. SolidExhibits.All(), AudienceRecipes.Exhibit, .. CostumeRecipes.Pictures(), DanceChecks.Sheet, .. ConcertPosters.Pictures(), AudiencePortraits.Sheet, .. StageExhibits.All(), SquareRecipes.Exhibit, .. Storyboard.All(), .. FilmRecipes.Pictures(), IconRecipes.Sheet, .. SoundExhibits.Pictures()];

    /// <summary>
    /// A kind with both pictures and sounds, such as ChartExhibits, needs an entry in each list.
    /// </summary>
    public static IEnumerable<Exhibit> Sounds() => [.. SongExhibits.All(), .. VoiceExhibits.All(), .. SoundExhibits.All(), .. DrawRecipes.Voices(), .. ChartExhibits.Sounds(), .. ShowRecipes.Sounds(), SquareMusic.Exhibit, .. BandMusic.Sounds(), .. StoryMusicRecipes.Sounds(), .. StoryVoices.Sounds()];

    /// <summary>
    /// The first matching start wins: a name with "picture Loading/longLoading_bg_vokari" gets 1,
    /// though it also fits the last start, which gives other loading pictures 3. Without a match
    /// FindIndex returns -1, which would sort first, so the length, 4, is used instead.
    /// </summary>
    private static int TurnOf(Recipe recipe) =>
        Array.FindIndex(Urgent, start => recipe.Name.StartsWith(start, StringComparison.Ordinal)) is var turn and >= 0 ? turn : Urgent.Length;
}
