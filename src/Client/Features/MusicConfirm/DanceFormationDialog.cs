namespace Velmo;

/// <summary>Lets the members of a deck change places on the stage. Whoever is taken for a place sends its dancer to the place where they were.</summary>
public sealed class DanceFormationDialog : Common2ButtonDialog
{
    /// <summary>The stage is drawn so much larger than below a card.</summary>
    private const float StageScale = 6;

    [Part] private readonly CustomText messageText = null!;
    [Part] private readonly SceneObject formationRoot = null!;
    [Part] private readonly DanceFormationSelectBalloon selectBalloon = null!;
    private readonly List<DanceFormationCharacterIcon> icons = [];
    private int[] characterIds = [];
    private int selectedPoint;

    /// <summary>The place of each slot of the deck.</summary>
    public int[] EditFormations { get; private set; } = [];

    public void Setup(int dancerCount, DeckView.DeckData deckData, int[] formation)
    {
        EditFormations = [.. formation];
        characterIds = Array.ConvertAll(deckData.MemberDatas, static member => member.MasterCharacter?.id ?? 0);
        if (dancerCount < characterIds.Length) messageText.SetWordingText("MSG_DANCE_FORMATION_FEW", dancerCount);
        foreach (Vector2 point in DanceFormation.PointsOf(dancerCount))
        {
            var icon = Templates.Create<DanceFormationCharacterIcon>(formationRoot);
            icon.Transform.LocalPosition = new Vector3(point * StageScale, 0);
            icon.FormationNumber = icons.Count + 1;
            icon.OnClick = OnClickIcon;
            icons.Add(icon);
        }

        selectBalloon.Initialize(characterIds, dancerCount, OnChangeFormation);
        UpdateView();
    }

    private void OnClickIcon(DanceFormationCharacterIcon icon)
    {
        selectedPoint = icon.FormationNumber - 1;
        selectBalloon.Open(icon, EditFormations, GetDeckIndex(selectedPoint));
    }

    private void OnChangeFormation(int number)
    {
        int one = GetDeckIndex(selectedPoint), other = GetDeckIndex(number - 1);
        (EditFormations[one], EditFormations[other]) = (EditFormations[other], EditFormations[one]);
        UpdateView();
    }

    private void UpdateView()
    {
        for (int point = 0; point < icons.Count; point++) icons[point].CharacterId = characterIds[GetDeckIndex(point)];
    }

    private int GetDeckIndex(int point) => Math.Max(0, Array.IndexOf(EditFormations, point));
}
