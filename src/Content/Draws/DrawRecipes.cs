/*
 * Turns the table of draws and the cards into recipes that fill asset bundles, and into exhibits
 * to look at or listen to. All gives a recipe for each draw's banner, one for each draw with a
 * movie and one for each card's phrase; their Make functions do the drawing, filming and speaking.
 * Voices and Pictures go through the same DrawBanner, DrawFilm and Say, so what one judges there
 * comes from the code that fills the bundles.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Movies;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Draws;

/// <summary>The pictures of all draws in gachas.txt, and what people say when they are drawn.</summary>
internal static class DrawRecipes
{
    /// <summary>
    /// Parses the table anew at each use, so two uses yield different objects for the same draw.
    /// </summary>
    public static IEnumerable<MasterGacha> Draws => TableReader.ReadTolerantly<MasterGacha>(EmbeddedText.Read("tables/gachas.txt"));

    public static IEnumerable<Recipe> All() =>
        [.. Draws.Select(Of), .. Draws.Where(static draw => draw.movieAssetbundleName is not null).Select(FilmOf), .. CardReader.All.Select(VoiceOf)];

    /// <summary>To listen to.</summary>
    public static IEnumerable<Exhibit> Voices() =>
        CardReader.All.Select(card => new Exhibit($"phrases/{card.Name}", path => SoundFile.Write($"{path}.wav", Say(card))));

    /// <summary>
    /// The movie is shown as a strip of moments, which spares encoding a film.
    /// </summary>
    public static IEnumerable<Exhibit> Pictures() =>
        from draw in Draws
        let banner = new DrawBanner(draw)
        from exhibit in (Exhibit[])
        [
            .. Enumerable.Range(0, banner.Pages).Select(page => Exhibit.Of($"draws/{draw.assetbundleName}_{page + 1}", () => banner.DrawPage(page))),
            Exhibit.Of($"draws/{draw.assetbundleName}_sign", banner.DrawSign),
            Exhibit.Of($"draws/{draw.assetbundleName}_movie", new DrawFilm(banner.Featured).DrawStrip),
        ]
        select exhibit;

    private static Recipe Of(MasterGacha draw)
    {
        // Created with the recipe, so the featured cards are settled before Make runs; the pages
        // are drawn only in Make.
        var banner = new DrawBanner(draw);
        return new Recipe
        {
            Name = $"draw {draw.assetbundleName}",
            Effort = 4,
            Make = output =>
            {
                // File numbers start at 1 because BannerPages refers to "page_1" onwards. Its
                // chunks have the size that Pages counts with, so three featured cards give two
                // pictures and two pages of words.
                for (int page = 0; page < banner.Pages; page++)
                    output.Add(AssetBundleNames.GetGachaScreenName(draw.assetbundleName), $"page_{page + 1}.webp", Webp(banner.DrawPage(page)));
                BannerPages.AddTo(output, draw, banner.Featured.Chunk(DrawBanner.PeopleOnAPage));
                output.Add(AssetBundleNames.GetGachaLogoName(draw.assetbundleName!), "logo.webp", Webp(banner.DrawSign()));
            },
        };
    }

    private static Recipe FilmOf(MasterGacha draw)
    {
        var banner = new DrawBanner(draw);
        return new Recipe
        {
            Name = $"movie of draw {draw.assetbundleName}",
            Effort = 20,
            Make = output => MovieBundle.Add(
                output, AssetBundleNames.GetMovieAssetBundleName(draw.movieAssetbundleName!, AssetBundleNames.MovieType.Gacha), new DrawFilm(banner.Featured).Make()),
        };
    }

    private static Recipe VoiceOf(Card card) => new()
    {
        Name = $"phrase of {card.Name}",
        Make = output => output.Add(
            AssetBundleNames.GetGachaVoiceBundleName(card.Name), $"{card.Name}.cues",
            new CueSheetWriter().Add(Say(card).ToCue(card.Name)).ToArray()),
    };

    /// <summary>
    /// The person's id goes along with the phrase to Talk. Exhibit and recipe both call this, so
    /// they differ only in the format written.
    /// </summary>
    private static GameSound Say(Card card) => GameSound.Mono(Talk.Speak(card.Phrase, card.Person.Id)) with { CanWait = true };

    /// <summary>
    /// Takes over the picture and disposes of it once encoded, so callers must not use it
    /// afterwards.
    /// </summary>
    private static byte[] Webp(SKImage image)
    {
        using (image) return Picture.Webp(image);
    }
}
