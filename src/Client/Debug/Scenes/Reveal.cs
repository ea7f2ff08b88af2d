/*
 * Loads the effect of a card's draw or of its special training, dresses it with the card's
 * pictures and plays it in a loop, or saves single moments of it as pictures. Play prepares
 * everything: the bundle must be downloaded and the pictures ready before the effect is created
 * and dressed. With a folder it hands the director to Draw, which sets the time by hand and never
 * starts playback.
 */
using System.Collections;

namespace Velmo;

/// <summary>Plays the show with which a card comes out of a draw, or that of its special training, again and again. Or draws its moments into a folder.</summary>
[Scene("How a card comes out of a draw: card=16; with trains=true its special training; with folder=DIR a strip of its moments")]
public sealed class Reveal : SceneEntryPoint
{
    public int Card { get; set; } = 16;

    public bool Trains { get; set; }

    public string Folder { get; set; } = "";

    /// <summary>Seconds between two pictures.</summary>
    public float Step { get; set; } = 0.5f;

    /// <summary>Only these seconds.</summary>
    public float[] Moments { get; set; } = [];

    protected override void OnFirstFrame() => StartRoutine(Play());

    private IEnumerator Play()
    {
        GameLoop.Current.IsPreparing = true;
        yield return Gallery.Enter("far");
        MasterCard card = MasterDataManager.Instance.GetMasterCard(Card)!;
        // Trains chooses sound, bundle and effect alike. The number in the draw's file name is at
        // least 2, so a card of rarity 1 shows fx_gacha_card_r2_01.
        SoundManager.Instance.Load(Trains ? "SE_LESSON" : "SE_GACHA", Trains ? "SE_LESSON.acb" : "SE_GACHA.acb");
        (string bundle, string file) = Trains
            ? (AssetBundleNames.GetEffectLessonBundleName(), SpecialTrainingShow.RESOURCE_NAME)
            : (AssetBundleNames.GACHA_OBTAIN_PRIZE_BUNDLE_NAME, $"fx_gacha_card_r{Math.Max(2, card.rarity)}_01");
        yield return AssetBundleUtility.Download([bundle], false);
        CardPictures pictures = Trains ? SpecialTrainingShow.LoadPictures(card) : CardReveal.Load(card);
        while (!pictures.IsReady) yield return null;

        SceneObject effect = AssetBundleUtility.LoadSceneNode(bundle, file)!.Create();
        // The effect's own camera is used if it has one. Otherwise a new one is hung below it.
        Camera camera = effect.GetComponentInChildren<Camera>() ?? new SceneObject("Camera", effect).AddComponent<Camera>();
        if (Trains)
        {
            (camera.IsOrthographic, camera.FieldOfView, camera.Near) = (false, 40, 0.1f);
            camera.SceneObject.AddComponent<ShowLight>();
            SpecialTrainingShow.Dress(effect, card, pictures);
        }
        else
        {
            CardReveal.Dress(effect, card, isNew: true, pictures);
        }

        // The camera's mask holds just this one layer, so the effect has to be on it to be seen.
        effect.SetLayer(LayerID.EffectOverlay);
        (camera.Layers, camera.Order) = (1u << LayerID.EffectOverlay, 10);
        TimelineDirector director = effect.GetComponentInChildren<TimelineDirector>()!;
        GameLoop.Current.IsPreparing = false;
        director.End = TimelineEnd.Loop;
        if (Folder.Length == 0) director.Play();
        else yield return Draw(director);
    }

    private IEnumerator Draw(TimelineDirector director)
    {
        Directory.CreateDirectory(Folder);
        // Replaces the loop set in Play, since the last moment can fall on the very end of the
        // timeline.
        director.End = TimelineEnd.Hold;
        // A duration of 3 at steps of 0.5 gives 1 + (int)6.01 = 7 moments, from 0 to 3. The 0.01
        // keeps a quotient such as 5.9999 from losing the last one.
        if (Moments.Length == 0) Moments = [.. Enumerable.Range(0, 1 + (int)(director.Duration / Step + 0.01)).Select(i => i * Step)];
        for (int i = 0; i < Moments.Length; i++)
        {
            director.Time = Moments[i];
            director.Evaluate();
            // Asked for anew with each picture, so that the moment just evaluated is drawn before
            // the screen is saved.
            GameLoop.Current.Graphics.IsResting = false;
            yield return null;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, FormattableString.Invariant($"{i:000}.png"))).Wait();
        }
    }
}
