/*
 * Names the picture files a card needs, has CardPictures fetch them, and later hands them with
 * colours and texts to objects found by path in the show. Load comes first; Dress reads the
 * pictures once and does not wait, so it belongs after they are ready, and a picture that is
 * absent then arrives as null. Rarity decides both halves alike: 3 and 4 get layered art with
 * close-ups, the rest a single standing figure before a unit background. No state is kept here, so
 * PicturesOf and Dress must build the same file names.
 */
namespace Velmo;

/// <summary>Gives the show of a card its pictures, colours and words. They go to the places that every such show has by name.</summary>
public static class CardReveal
{
    /// <summary>Of its words, as their templates write them.</summary>
    private const float TitleSize = 84, PhraseSize = 44;

    private const string Whole = "card_normal", Standing = "normal", Place = "place", Person = "person";

    private static readonly string[] Rarity2CardObjNames = ["root/Main_card/Main_card_shadow", "root/Main_card"];

    /// <summary>
    /// Order matters: the first path takes the main picture, and each later one takes the look at
    /// its index less one. The list must therefore be one longer than what LooksOf gives for the
    /// rarity.
    /// </summary>
    private static readonly string[] Rarity3CardObjNames = ["root/Main_card", "root/Message/overlay/overlay_card_01", "root/Message/overlay/overlay_card_02"];

    private static readonly string[] Rarity4CardObjNames =
        ["root/Main_card", "root/Message/overlay/overlay_card_01", "root/Message/overlay/overlay_card_02", "root/Message/overlay/overlay_card_03"];

    private static readonly string[] Rarity2CharaColorObjNames = ["root/line_member", "root/Main_card_BG/Main_card_color"], CharaColorObjNames = ["root/line_member", "root/Petals"];

    /// <summary>Fetches what the card shows of itself. A card of rarity 1 comes like one of rarity 2.</summary>
    public static CardPictures Load(MasterCard card)
    {
        GlyphAtlas glyphs = GameLoop.Current.Graphics.Glyphs;
        // Neither warm-up is awaited, so IsReady of the returned pictures says nothing about the
        // glyphs.
        glyphs.WarmUp(card.prefix ?? "", Font.ExtraBold, TitleSize, hasEffects: true).Forget();
        glyphs.WarmUp(card.gachaPhrase ?? "", Font.Medium, PhraseSize, hasEffects: true).Forget();
        return CardPictures.Load(PicturesOf(card, UnitOf(card)));
    }

    /// <summary>Names of files, and in which bundle each lies.</summary>
    public static (string Bundle, string File)[] PicturesOf(MasterCard card, string? unit)
    {
        string own = AssetBundleNames.GetMemberGachaCardAssetBundleName(card.assetbundleName), label = AssetBundleNames.GetCharacterLabelAssetBundlelName();
        if (!IsHigh(card)) return [(own, Standing), (AssetBundleNames.GetUnitBackgroundAssetBundleName(), GroundOf(unit)), (label, LabelOf(card))];
        // Each look needs a picture and its place. Rarity 3 gives look_2, look_2_place, look_3 and
        // look_3_place; with place, person, the whole picture and the label that makes eight
        // files.
        string[] looks = [.. LooksOf(card.RarityType).SelectMany(static look => (string[])[$"look_{look}", $"look_{look}_place"])];
        return [.. looks.Append(Place).Append(Person).Select(file => (own, file)), (AssetBundleNames.GetMemberStillName(card.assetbundleName), Whole), (label, LabelOf(card))];
    }

    /// <summary>A little before its score first shows a picture of the card.</summary>
    public static double PicturesAt(SceneObject effect, TimelineDirector director)
    {
        // The lead in seconds before the earliest clip whose object carries a CardPainter itself:
        // a clip starting at 1.5 gives 1.4. A score without such a clip makes Min throw, and a
        // clip at 0 gives a negative time.
        const double before = 0.1;
        return director.Timeline!.Tracks.OfType<ShowTrack>().SelectMany(static track => track.Clips)
            .Where(clip => effect.FindByPath($"root/{clip.Name}")?.GetComponent<CardPainter>() is not null).Min(static clip => clip.Start) - before;
    }

    public static void Dress(SceneObject effect, MasterCard card, bool isNew, CardPictures pictures)
    {
        if (IsHigh(card)) DressPictures(effect, card, pictures);
        else DressPerson(effect, card, pictures);

        Color color = ColorUtility.GetCharacterColor(card.characterId);
        foreach (string path in IsHigh(card) ? CharaColorObjNames : Rarity2CharaColorObjNames)
            if (Find<PicturePainter>(effect, path) is { } painted) painted.Color = color with { A = painted.Color.A };
        if (Find<PoppingNotes>(effect, "root/Stars") is { } stars) stars.Count = card.rarity;
        // Escaped, so that signs in a card's name are shown and not read as markup.
        if (Find<Text>(effect, "root/card_name") is { } title) title.Content = TextMarkup.Escape(card.prefix ?? "");
        if (Find<Text>(effect, "root/Message/Text/Text") is { } phrase) phrase.Content = TextMarkup.Escape(card.gachaPhrase ?? "");
        if (Find<RawImage>(effect, "root/member_name") is { } label)
        {
            label.Texture = pictures[LabelOf(card)];
            // Without its texture the label is switched off rather than drawn empty.
            label.Enabled = label.Texture is not null;
        }

        if (effect.FindByPath("root/New") is { } mark) mark.SetActive(isNew);
    }

    private static void DressPictures(SceneObject effect, MasterCard card, CardPictures pictures)
    {
        string[] paths = card.RarityType == CardRarityType.Rare4 ? Rarity4CardObjNames : Rarity3CardObjNames;
        int[] looks = LooksOf(card.RarityType);
        // Path 0 shows person and place, path i the look at i - 1. So overlay_card_02 gets look_3
        // on a card of rarity 3, but look_2 on one of rarity 4.
        for (int i = 0; i < paths.Length; i++)
        {
            if (Find<CardPainter>(effect, paths[i]) is not { } painter) continue;
            (string person, string place) = i == 0 ? (Person, Place) : ($"look_{looks[i - 1]}", $"look_{looks[i - 1]}_place");
            painter.Show(pictures[Whole], pictures[place], pictures[person]);
            // Only the main picture blinks. The eyes are not among the files of PicturesOf:
            // FindBlink loads them on the spot from the bundles still held, and gives null if none
            // has them.
            painter.Blink = i == 0 ? pictures.FindBlink("blink") : null;
            painter.Color = ColorUtility.GetCharacterColor(card.characterId);
        }
    }

    private static void DressPerson(SceneObject effect, MasterCard card, CardPictures pictures)
    {
        // Shadow and figure share one picture.
        foreach (string path in Rarity2CardObjNames) Find<CardPainter>(effect, path)?.Show(pictures[Standing], null, null);
        // The name is built from the unit again, just as Load did; a different unit here would
        // look up a file that was never fetched.
        Find<CardPainter>(effect, "root/Main_card_BG")?.Show(pictures[GroundOf(UnitOf(card))], null, null);
    }

    private static bool IsHigh(MasterCard card) => card.RarityType is CardRarityType.Rare3 or CardRarityType.Rare4;

    /// <summary>Hands, smile and eyes; less is told of a card of rarity 3.</summary>
    private static int[] LooksOf(CardRarityType rarity) => rarity switch { CardRarityType.Rare4 => [1, 2, 3], CardRarityType.Rare3 => [2, 3], _ => [] };

    private static string LabelOf(MasterCard card) => $"chr_h_lb_{card.characterId}";

    private static string GroundOf(string? unit) => $"bg_{unit}";

    /// <summary>
    /// Null when the character is not in the master data; GroundOf then yields just "bg_".
    /// </summary>
    private static string? UnitOf(MasterCard card) => MasterDataManager.Instance.GetMasterGameCharacter(card.characterId)?.unit;

    /// <summary>
    /// Searches below the object too, and among inactive ones, so parts that the show switches on
    /// later are dressed as well. A path that is not there gives null, which callers skip.
    /// </summary>
    private static T? Find<T>(SceneObject effect, string path) where T : class => effect.FindByPath(path)?.GetComponentInChildren<T>(includeInactive: true);
}
