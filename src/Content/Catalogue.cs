using Velmo.Content.Charts;
using Velmo.Content.Drawing;
using Velmo.Content.Icons;
using Velmo.Content.Music;

namespace Velmo.Content;

/// <summary>Everything that the builder makes and shows. A new kind of content adds its lines here.</summary>
internal static class Catalogue
{
    public static IReadOnlyList<Recipe> Recipes() =>
        [.. ChartRecipes.All(), .. DrawingRecipes.All(), .. IconRecipes.All(), .. MusicRecipes.All(), .. TemplateRecipes.All()];

    public static IEnumerable<Exhibit> Pictures() =>
        [.. ChartExhibits.Pictures(), .. DrawingExhibits.All(), IconRecipes.Sheet, .. SoundExhibits.Pictures()];

    public static IEnumerable<Exhibit> Sounds() => [.. SongExhibits.All(), .. SoundExhibits.All(), .. ChartExhibits.Sounds()];
}
