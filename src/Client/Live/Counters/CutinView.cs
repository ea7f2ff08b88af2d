/*
 * Gathers the effects, pictures and sounds of all cut-ins in advance, so that playing one only has
 * to look them up. Setup makes the delayed call, Load fills the dictionary and the set, and
 * Execute shows the main card on the left effect at once and starts the delay, after which the sub
 * card follows on the right. What could not be loaded stays null or absent, and Play skips just
 * that piece.
 */
using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>Shows the two cards of a cut-in, one after the other, each with its voice.</summary>
public sealed class CutinView : Component
{
    private const string ComboSound = "SE_LIVE_CUTIN_COMBO";

    private readonly Dictionary<CutinCardData, Sprite> cardSpriteDict = [];
    private readonly HashSet<string> sounds = [];
    private CutinEffect? defaultCutinRight, defaultCutinLeft;
    /// <summary>
    /// Execute writes it before it starts the delay, so the delayed call may take it as not null.
    /// </summary>
    private CutinCardData? subCard;
    private DelayCall? second;

    /// <param name="delay">Seconds from the first card to the second.</param>
    public void Setup(float delay) => second = new DelayCall(delay, () => Play(defaultCutinRight, subCard!));

    /// <summary>What is missing is left out later.</summary>
    public void Load(CutinData[] cutins)
    {
        defaultCutinLeft = Create("fx_cutIn_l");
        defaultCutinRight = Create("fx_cutIn_r");
        if (LiveSounds.Has(ComboSound)) sounds.Add(ComboSound);
        foreach (CutinData cutin in cutins)
        {
            Load(cutin.MainCard);
            Load(cutin.SubCard);
        }
    }

    public void Execute(CutinData cutin)
    {
        // The delayed call reads subCard only when it fires. Without this, the delay of an earlier
        // cut-in could bring the new sub card too soon.
        Clear();
        subCard = cutin.SubCard;
        Play(defaultCutinLeft, cutin.MainCard);
        second?.Start();
    }

    public void Clear()
    {
        second?.Kill();
        defaultCutinLeft?.Clear();
        defaultCutinRight?.Clear();
    }

    private CutinEffect? Create(string name) =>
        AssetBundleUtility.LoadSceneNode(LiveConfig.CutinBundleName, name)?.Create(SceneObject).GetComponent<CutinEffect>();

    private void Load(CutinCardData card)
    {
        // A card that several cut-ins share is loaded once. One whose picture was missing has no
        // entry and is tried again.
        if (cardSpriteDict.ContainsKey(card)) return;
        if (AssetBundleUtility.LoadAsset<Texture>(card.AssetBundle, card.FileName) is { } picture)
        {
            cardSpriteDict[card] = new Sprite(picture);
            GameLoop.Current.Graphics.Upload(picture);
        }

        // The set is asked first because LiveSounds.Has also prepares the sound.
        if (!sounds.Contains(card.VoiceAsset) && LiveSounds.Has(card.VoiceAsset)) sounds.Add(card.VoiceAsset);
    }

    private void Play(CutinEffect? effect, CutinCardData card)
    {
        // Without a picture the effect stays hidden, but both sounds can still play.
        if (cardSpriteDict.TryGetValue(card, out Sprite? picture)) effect?.Execute(picture);
        if (sounds.Contains(ComboSound)) SoundManager.Instance.PlayIngameSEOneShot(ComboSound);
        if (sounds.Contains(card.VoiceAsset)) SoundManager.Instance.PlayIngameVoiceOneShot(card.VoiceAsset);
    }
}
