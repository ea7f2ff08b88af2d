/*
 * Fills a dialog with one EpisodeCharacterCell for each unit that takes part in an episode, and
 * fits the window to them. Setup looks up the people, groups them by unit, creates the rows and
 * only then calls CalcWindowSize, which measures them. If the episode has no list, Setup logs that
 * and stops; a single character that can't be found is logged and left out.
 */
namespace Velmo;

/// <summary>Who takes part in an episode, a row for each unit.</summary>
public sealed class EpisodeCharacterDialog : Common1ButtonDialog
{
    /// <summary>Whatever is higher scrolls.</summary>
    private const float VIEWPORT_UPPER_HEIGHT = 711;

    /// <summary>What the window holds besides the rows.</summary>
    private const float Frame = 132 + 172;

    [Part] private readonly CanvasGroup windowRoot = null!;
    [Part] private readonly CustomScrollRect scrollRect = null!;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void Setup(StoryType storyType, int episodeId)
    {
        if (Master.GetMasterEpisodeCharacters(storyType, episodeId) is not { } people)
        {
            LogUtility.LogError("MasterEpisodeCharacterが見つかりません. storyType.{0} episodeId.{1}", storyType, episodeId);
            return;
        }

        // Sorted by key, so the rows follow the values of UnitType, while seq decides the order
        // within a row.
        var rows = new SortedDictionary<UnitType, List<MasterCharacter2D>>();
        foreach (MasterEpisodeCharacter person in people.OrderBy(static it => it.seq)) Add(person);
        foreach ((UnitType unit, List<MasterCharacter2D> characters) in rows)
            Templates.Create<EpisodeCharacterCell>(scrollRect.Content!.SceneObject).Setup(new EpisodeCharacterCell.ViewData(unit, characters));
        CalcWindowSize();

        void Add(MasterEpisodeCharacter person)
        {
            if (Master.GetMasterCharacter2D(person.character2dId) is not { } character)
                LogUtility.LogError("MasterCharacter2Dが見つかりません. episodeCharacterId.{0} character2dId.{1}", person.id, person.character2dId);
            else if (Master.GetMasterGameCharacter(character.characterId) is not { } known)
                LogUtility.LogError("MasterCharacterが見つかりません. characterId.{0}", character.characterId);
            else if (rows.TryGetValue(known.UnitType, out List<MasterCharacter2D>? row))
                row.Add(character);
            else
                rows[known.UnitType] = [character];
        }
    }

    /// <summary>The window is as high as its rows, up to a limit.</summary>
    public void CalcWindowSize()
    {
        RectTransform content = scrollRect.Content!;
        // The rows were added just now, so the content has to be measured again before its size is
        // read.
        content.SceneObject.GetComponent<SizeFitter>()!.Rebuild();
        float height = content.Size.Y;
        scrollRect.Enabled = height > VIEWPORT_UPPER_HEIGHT;
        scrollRect.VerticalScrollbar?.SceneObject.SetActive(scrollRect.Enabled);
        // The width stays. Rows 500 high make a window of 304 + 500 = 804 without scrolling; rows
        // 900 high make 304 + 711 = 1015, and the rest scrolls.
        ChangeWindowSize(((RectTransform)windowObject.Transform).Size.X, Frame + Math.Min(height, VIEWPORT_UPPER_HEIGHT), 0, 0);
    }

    protected override void OnFinishOpenAnimation()
    {
        base.OnFinishOpenAnimation();
        // The content fades in only after the window has finished opening.
        windowRoot.FadeTo(1, DIALOG_OPEN_DURATION);
    }
}
