namespace Velmo;

/// <summary>Offers the members of a deck for a place on the stage. Those who do not dance have no number.</summary>
public sealed class DanceFormationSelectBalloon : Component
{
    private const float OpenTime = 0.125f, Height = 32;

    [Part] private readonly RectTransform balloon = null!;
    [Part] private readonly DanceFormationCharacterIcon[] icons = null!;
    private int formationNumberMax;

    /// <param name="characterIds">In the order of the deck's slots; 0 for an empty one.</param>
    /// <param name="onChangeFormation">Told the number of the place where the chosen member stands.</param>
    public void Initialize(int[] characterIds, int formationNumberMax, Action<int> onChangeFormation)
    {
        this.formationNumberMax = formationNumberMax;
        for (int slot = 0; slot < icons.Length; slot++)
        {
            icons[slot].CharacterId = characterIds[slot];
            icons[slot].OnClick = icon =>
            {
                onChangeFormation(icon.FormationNumber);
                Close();
            };
        }

        balloon.LocalScale = Vector3.Zero;
    }

    /// <param name="selectDeckIndex">The slot of whoever stands there now.</param>
    public void Open(DanceFormationCharacterIcon targetIcon, int[] editFormation, int selectDeckIndex)
    {
        for (int slot = 0; slot < icons.Length; slot++)
        {
            icons[slot].FormationNumber = editFormation[slot] + 1;
            icons[slot].VisibleFormationNumber = editFormation[slot] < formationNumberMax;
            icons[slot].IsSelected = slot == selectDeckIndex;
        }

        SceneObject.SetActive(true);
        balloon.LocalPosition = targetIcon.Transform.LocalPosition + new Vector3(0, Height, 0);
        Scale(1);
    }

    public void Close() => Scale(0).OnFinish(() => SceneObject.SetActive(false));

    private Motion Scale(float scale)
    {
        Motion.KillAll(this);
        return balloon.ScaleTo(scale, OpenTime).With(Ease.OutCubic).Named(this);
    }
}
