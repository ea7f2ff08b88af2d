using System.Collections;

namespace Velmo;

/// <summary>Plays the show with which a card comes out of a draw, for any card, again and again. Or draws its moments, two a second, into a folder.</summary>
[Scene("How a card comes out of a draw: card=16, and folder=DIR for a strip of its moments")]
public sealed class Reveal : SceneEntryPoint
{
    public int Card { get; set; } = 16;

    public string Folder { get; set; } = "";

    /// <summary>Seconds between two pictures.</summary>
    public float Step { get; set; } = 0.5f;

    protected override void OnFirstFrame() => StartRoutine(Play());

    private IEnumerator Play()
    {
        GameLoop.Current.IsPreparing = true;
        yield return Gallery.Enter("far");
        SoundManager.Instance.Load("SE_GACHA", "SE_GACHA.acb");
        MasterCard card = MasterDataManager.Instance.GetMasterCard(Card)!;
        CardPictures pictures = CardReveal.Load(card);
        while (!pictures.IsReady) yield return null;
        SceneObject effect = AssetBundleUtility.LoadSceneNode(AssetBundleNames.GACHA_OBTAIN_PRIZE_BUNDLE_NAME, $"fx_gacha_card_r{Math.Max(2, card.rarity)}_01")!.Create();
        effect.SetLayer(LayerID.EffectOverlay);
        Camera camera = effect.GetComponentInChildren<Camera>()!;
        (camera.Layers, camera.Order) = (1u << LayerID.EffectOverlay, 10);
        CardReveal.Dress(effect, card, isNew: true, pictures);
        TimelineDirector director = effect.GetComponentInChildren<TimelineDirector>()!;
        GameLoop.Current.IsPreparing = false;
        director.End = TimelineEnd.Loop;
        if (Folder.Length == 0) director.Play();
        else yield return Draw(director);
    }

    private IEnumerator Draw(TimelineDirector director)
    {
        Directory.CreateDirectory(Folder);
        director.End = TimelineEnd.Hold;
        for (int i = 0; i * Step <= director.Duration + 0.01f; i++)
        {
            director.Time = i * Step;
            director.Evaluate();
            GameLoop.Current.Graphics.IsResting = false;
            yield return null;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, FormattableString.Invariant($"{i:000}.png"))).Wait();
        }
    }
}
