/*
 * Fills one row of the story log from a ViewData, fits its height to the text and starts or stops
 * its voice. Setup has to run before the height is read, because GetCellHeight returns the size
 * that Setup gave the row. The playback id is the state behind both icons: Follow stores it,
 * showing the stop icon for a nonzero id and the play icon for zero.
 */
namespace Velmo;

/// <summary>A line that was said, with the face of whoever said it. One that was spoken can be heard again.</summary>
public sealed class TalkLogWindowCell : ListViewItem
{
    private const float LeastHeight = 110, TextMargin = 30, NameHeight = 60;

    [Part] private readonly CustomText bodyText = null!;
    [Part] private readonly CustomText characterNameText = null!;
    [Part] private readonly RectTransform balloonBackground = null!;
    [Part] private readonly CustomButton voiceButton = null!;
    [Part] private readonly SceneObject iconStop = null!;
    [Part] private readonly SceneObject iconPlay = null!;
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    private string voiceId = "";
    private uint voicePlayBackId;

    public void Setup(ViewData data)
    {
        (bodyText.Content, characterNameText.Content, voiceId) = (data.BodyText, data.ViewName, data.VoiceId);
        // The full icon needs both the game character type and a game record. With the type but no
        // record, the next branch shows a townsperson icon; without a 2D character it is a mob.
        if (data.MasterCharacter2D is { characterType: MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER } look && data.MasterGameCharacter is { } known)
            characterIcon.Setup(known.id, UIPartsCharacterIcon.Size.L, known.SupportUnitType, look.UnitType);
        else if (data.MasterCharacter2D is { } townsperson) characterIcon.Townsperson(townsperson.id, UIPartsCharacterIcon.Size.L);
        else characterIcon.Mob(UIPartsCharacterIcon.Size.L);

        // A text height of 50 gives 80, so the balloon takes the least, 110, and the row 170. A
        // text height of 100 gives 130 and 190.
        float height = MathF.Max(bodyText.PreferredHeight + TextMargin, LeastHeight);
        balloonBackground.Size = balloonBackground.Size with { Y = height };
        RectTransform.Size = RectTransform.Size with { Y = height + NameHeight };
        voiceButton.SceneObject.SetActive(voiceId.Length > 0);
        Follow(0);
    }

    public float GetCellHeight() => SizeY;

    public void OnClickVoiceButton()
    {
        // Read before the stop, which can run onFinish and set the id to zero; read afterwards, a
        // tap meant to stop would start the line again.
        bool wasPlaying = voicePlayBackId != 0;
        SoundManager.Instance.StopVoiceAll(); // Whoever was speaking hears of it.
        Follow(wasPlaying ? 0 : SoundManager.Instance.PlayVoice(voiceId, onFinish: () => Follow(0)));
    }

    private void Follow(uint playback)
    {
        voicePlayBackId = playback;
        iconPlay.SetActive(playback == 0);
        iconStop.SetActive(playback != 0);
    }

    public sealed class ViewData(int character2dId, string viewName, string voiceId, string bodyText)
    {
        public string ViewName { get; } = viewName;

        public string VoiceId { get; } = voiceId;

        public string BodyText { get; } = bodyText;

        /// <summary>None for a voice from nowhere.</summary>
        public MasterCharacter2D? MasterCharacter2D { get; } = character2dId == 0 ? null : MasterDataManager.Instance.GetMasterCharacter2D(character2dId);

        public MasterGameCharacter? MasterGameCharacter =>
            MasterCharacter2D is null ? null : MasterDataManager.Instance.GetMasterGameCharacter(MasterCharacter2D.characterId);
    }
}
