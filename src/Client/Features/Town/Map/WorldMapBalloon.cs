/*
 * Shows a row of character faces in a balloon that is as wide as their number needs. Icons are
 * created on demand and kept: Setup moves those in use under characterRoot and the rest to
 * backyardRoot. ChangeTo fades the balloon out, runs Setup while nothing is visible and fades it
 * in again.
 */
namespace Velmo;

/// <summary>The faces of those who talk somewhere.</summary>
public sealed class WorldMapBalloon : Component
{
    private const float FadeTime = 0.2f, Margin = 36;

    private static readonly Vector2 IconSize = new(84, 84);

    private readonly List<UIPartsCharacterIcon> icons = [];

    [Part] private readonly RectTransform characterRoot = null!;

    /// <summary>Faces that are not shown now.</summary>
    [Part] private readonly SceneObject backyardRoot = null!;

    [Part] private readonly Box backgroundImage = null!;
    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly SceneObject newBadge = null!;
    private int[]? nextCharacterIds;

    public Action? OnClick { get; set; }

    public bool IsNew { get => newBadge.ActiveSelf; set => newBadge.SetActive(value); }

    public void Tap() => OnClick?.Invoke();

    /// <param name="characterIds">Of 2D characters; whom nobody knows is left out.</param>
    public void Setup(int[]? characterIds)
    {
        // Null or an empty list changes nothing, so the earlier faces stay.
        if (characterIds is not { Length: > 0 }) return;
        // Three faces give 84 * 3 + 36 = 288; the height stays.
        var size = new Vector2(IconSize.X * characterIds.Length + Margin, backgroundImage.RectTransform.Size.Y);
        (backgroundImage.RectTransform.Size, characterRoot.Size) = (size, size);
        while (icons.Count < characterIds.Length) icons.Add(Templates.Create<UIPartsCharacterIcon>(backyardRoot));
        // Goes over all icons, not just the ids, so that those left from a longer row are put
        // away.
        for (int i = 0; i < icons.Count; i++)
        {
            MasterGameCharacter? who = i < characterIds.Length ? Find(characterIds[i]) : null;
            icons[i].SceneObject.SetParent(who is null ? backyardRoot : characterRoot.SceneObject);
            if (who is null) continue;
            // The slots are centred on the middle: of three faces the first stands at (0 - 1) * 84
            // = -84, the last at 84. An unknown id still uses up its slot.
            icons[i].Setup(who.id, UIPartsCharacterIcon.Size.WorldMap);
            ((RectTransform)icons[i].Transform).AnchoredPosition = new Vector2((i - (characterIds.Length - 1) / 2f) * IconSize.X, 0);
        }
    }

    /// <summary>Lets them go and others come.</summary>
    public void ChangeTo(int[]? characterIds)
    {
        // Kept in a field and read only when the fade ends, so of two calls in quick succession
        // the later ids are shown.
        nextCharacterIds = characterIds;
        canvasGroup.FadeTo(0, FadeTime).OnFinish(() =>
        {
            Setup(nextCharacterIds);
            canvasGroup.FadeTo(1, FadeTime);
        });
    }

    /// <summary>
    /// Goes from the 2D model to its character; null if either is missing.
    /// </summary>
    private static MasterGameCharacter? Find(int character2dId) => MasterDataManager.Instance.GetMasterCharacter2D(character2dId) is { } model
        ? MasterDataManager.Instance.GetMasterGameCharacter(model.characterId)
        : null;
}
