/*
 * Plays cut-ins in two looks, pink and yellow, from effects, pictures and sounds that Load has
 * collected beforehand. Execute keeps the cut-in in a field, shows its main card on the left and
 * starts the delay that Setup made; when it ends, the same Play shows the sub card on the right.
 * Both halves take their look and sound from the type of the cut-in. Anything that failed to load
 * is null or absent and is left out without stopping the rest.
 */
namespace Velmo;

/// <summary>Shows the two cards of a cut-in, one after the other, each with its voice.</summary>
public sealed class CutinView : Component
{
    private readonly Dictionary<CutinCardData, Sprite> cardSpriteDict = [];
    private readonly HashSet<string> sounds = [];
    private CutinEffect? defaultCutinRight, defaultCutinLeft, yellowCutinRight, yellowCutinLeft;
    /// <summary>
    /// The whole cut-in is kept, not just its sub card, because the second half needs the type as
    /// well.
    /// </summary>
    private CutinData? current;
    private DelayCall? second;

    /// <param name="delay">Seconds from the first card to the second.</param>
    public void Setup(float delay) =>
        second = new DelayCall(delay, () => Play(current!, current!.SubCard, defaultCutinRight, yellowCutinRight));

    /// <summary>What is missing is left out later.</summary>
    public void Load(CutinData[] cutins)
    {
        defaultCutinLeft = Create("fx_cutIn_l");
        defaultCutinRight = Create("fx_cutIn_r");
        yellowCutinLeft = Create("fx_cutIn_yellow_l");
        yellowCutinRight = Create("fx_cutIn_yellow_r");
        if (LiveSounds.Has(LiveSoundDefine.SE_LIVE_CUTIN_COMBO)) sounds.Add(LiveSoundDefine.SE_LIVE_CUTIN_COMBO);
        if (LiveSounds.Has(LiveSoundDefine.SE_LIVE_PRAISE_CUTIN)) sounds.Add(LiveSoundDefine.SE_LIVE_PRAISE_CUTIN);
        foreach (CutinData cutin in cutins)
        {
            Load(cutin.MainCard);
            Load(cutin.SubCard);
        }
    }

    public void Execute(CutinData cutin)
    {
        // Ends a running cut-in before current changes; its pending delay would otherwise show the
        // new sub card too early.
        Clear();
        current = cutin;
        Play(cutin, cutin.MainCard, defaultCutinLeft, yellowCutinLeft);
        second?.Start();
    }

    public void Clear()
    {
        second?.Kill();
        // All four are cleared, since the cut-in before may have been of the other look.
        defaultCutinLeft?.Clear();
        defaultCutinRight?.Clear();
        yellowCutinLeft?.Clear();
        yellowCutinRight?.Clear();
    }

    private CutinEffect? Create(string name) =>
        LiveAssets.LoadTemplate(LiveConfig.CutinBundleName, name)?.Create(SceneObject).GetComponent<CutinEffect>();

    private void Load(CutinCardData card)
    {
        // Pictures are kept per card, so a card in several cut-ins is loaded once, while a missing
        // picture is looked for again.
        if (cardSpriteDict.ContainsKey(card)) return;
        if (LiveAssets.LoadPicture(card.AssetBundle, card.FileName) is { } picture) cardSpriteDict[card] = picture;
        if (!sounds.Contains(card.VoiceAsset) && LiveSounds.Has(card.VoiceAsset)) sounds.Add(card.VoiceAsset);
    }

    /// <summary>
    /// Callers pass both looks of one side and the type decides. An Outstanding cut-in runs on
    /// yellowCutinLeft, then yellowCutinRight, with SE_LIVE_PRAISE_CUTIN each time; every other
    /// type takes pink and SE_LIVE_CUTIN_COMBO.
    /// </summary>
    private void Play(CutinData cutin, CutinCardData card, CutinEffect? pink, CutinEffect? yellow)
    {
        (CutinEffect? effect, string sound) = cutin.Type == CutinData.CutinType.Outstanding
            ? (yellow, LiveSoundDefine.SE_LIVE_PRAISE_CUTIN)
            : (pink, LiveSoundDefine.SE_LIVE_CUTIN_COMBO);
        if (cardSpriteDict.TryGetValue(card, out Sprite? picture)) effect?.Execute(picture);
        if (sounds.Contains(sound)) SoundManager.Instance.PlayIngameSEOneShot(sound);
        if (sounds.Contains(card.VoiceAsset)) SoundManager.Instance.PlayIngameVoiceOneShot(card.VoiceAsset);
    }
}
