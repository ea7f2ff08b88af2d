namespace Velmo.UI;

/// <summary>A text that is written where it stands. Long ones are written smaller; the pencil follows the last letter.</summary>
public sealed class PencilField : CustomInputField
{
    private const float GapToPencil = 36;

    [Part] private readonly RectTransform pencil = null!;
    private float letterSize;

    /// <summary>How small letters become at most.</summary>
    public float Smallest { get; set; } = 36;

    /// <summary>It stands behind the last letter.</summary>
    public RectTransform Pencil => pencil;

    /// <summary>Off: somebody else has written it.</summary>
    public bool IsWritable
    {
        set
        {
            Enabled = value;
            pencil.SceneObject.SetActive(value);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        letterSize = Label!.FontSize;
        OnValueChanged.Add(PlacePencil);
        PlacePencil(Content);
    }

    private void PlacePencil(string _)
    {
        float room = RectTransform.Size.X - pencil.Size.X - GapToPencil;
        Label!.FontSize = letterSize;
        if (Label.PreferredWidth > room) Label.FontSize = MathF.Max(Smallest, letterSize * room / Label.PreferredWidth);
        pencil.AnchoredPosition = new Vector2(MathF.Min(Label.PreferredWidth + GapToPencil, RectTransform.Size.X - pencil.Size.X), 0);
    }
}
