/*
 * Lets the player switch on a hand's toggle and then tap a colour, which goes to the listener of
 * each hand that is on. Two movements overlap: the base slides the whole drawer, while this class
 * slides the colour panel inside it and fades panel and header against each other. A toggle change
 * runs OnClickPenlight, which opens the panel if either hand is on and closes it otherwise.
 * Choosing a colour leaves the drawer and the toggles as they are, so several can be tried in a
 * row.
 */
namespace Velmo;

/// <summary>Colours for the lights in both hands: first the hand, then the colour.</summary>
public sealed class VirtualLivePenlightSelector : VirtualLiveSelectorBase
{
    private const float SlideTime = 0.25f, FadeTime = 0.1f;

    private readonly List<PenlightColorData> cellDataList = [];

    [Part] private readonly RectTransform penlightColorSelectRoot = null!, penlightColorClosePosition = null!, penlightColorOpenPosition = null!;
    [Part] private readonly CanvasGroup penlightColorSelectCanvasGroup = null!, penlightSelectHeader = null!;
    [Part] private readonly CustomToggle leftPenlightToggle = null!, rightPenlightToggle = null!;
    /// <summary>
    /// The colour panel's slide, none at rest. The base keeps its own for the drawer.
    /// </summary>
    private Motion? penlightColorTween;

    public Action<PenlightColorData>? OnClickColorRight { get; set; }

    public Action<PenlightColorData>? OnClickColorLeft { get; set; }

    public override void Setup()
    {
        // Replace instead of adding, so that a repeated Setup leaves one handler.
        leftPenlightToggle.OnValueChanged.Replace(_ => OnClickPenlight());
        rightPenlightToggle.OnValueChanged.Replace(_ => OnClickPenlight());
        HidePenlightColorSelect();
        base.Setup();
    }

    public override void Open()
    {
        // Toggles go off before the panel is hidden: if that raises their events and starts a
        // closing slide, the hiding below ends it at once.
        leftPenlightToggle.IsOn = rightPenlightToggle.IsOn = false;
        HidePenlightColorSelect();
        base.Open();
    }

    public override void Close()
    {
        // Runs before the base checks IsOpen, so the panel is sent shut even when the drawer was
        // closed already.
        ClosePenlightColor();
        base.Close();
    }

    public void Reset() => HidePenlightColorSelect();

    public void OnClickPenlight()
    {
        if (leftPenlightToggle.IsOn || rightPenlightToggle.IsOn) OpenPenlightColor();
        else ClosePenlightColor();
    }

    public void OpenPenlightColor()
    {
        penlightColorSelectRoot.SceneObject.SetActive(true);
        Slide(penlightColorOpenPosition, static () => { });
        Fade(1);
    }

    public void ClosePenlightColor()
    {
        // The panel stays active until the slide has ended, or it would vanish instead of moving
        // out.
        Slide(penlightColorClosePosition, () => penlightColorSelectRoot.SceneObject.SetActive(false));
        Fade(0);
    }

    public void HidePenlightColorSelect()
    {
        // Ends a running slide first; otherwise it would go on moving the panel away from the
        // place set here.
        penlightColorTween?.Kill();
        penlightColorTween = null;
        penlightColorSelectRoot.AnchoredPosition = penlightColorClosePosition.AnchoredPosition;
        penlightColorSelectRoot.SceneObject.SetActive(false);
        (penlightColorSelectCanvasGroup.Alpha, penlightSelectHeader.Alpha) = (0, 1);
    }

    protected override void CreateCellList()
    {
        cellDataList.Clear();
        // Off is always cell 0 and the colours follow by seq: twelve colours make thirteen cells,
        // and a missing colour map still leaves this one.
        cellDataList.Add(PenlightColorData.OffMode);
        cellDataList.AddRange((MasterDataManager.Instance.GetMasterPenlightColorMap()?.Values ?? Enumerable.Empty<MasterPenlightColor>()).OrderBy(static it => it.seq).Select(static it => new PenlightColorData(it)));
    }

    protected override int GetCellNum() => cellDataList.Count;

    protected override void OnSetupCell(ListViewItem item, int index) => ((VirtualLivePenlightColorCell)item).Setup(cellDataList[index]);

    protected override void OnInstantiateCell(ListViewItem item) => item.GetComponent<CustomButton>()!.OnClick.Add(() => OnClickColorItem(item.CurrentIndex));

    private void OnClickColorItem(int index)
    {
        // Both hands are asked separately: with both on, one tap reaches both listeners, and with
        // neither on it does nothing.
        if (leftPenlightToggle.IsOn) OnClickColorLeft?.Invoke(cellDataList[index]);
        if (rightPenlightToggle.IsOn) OnClickColorRight?.Invoke(cellDataList[index]);
    }

    private void Fade(float alpha)
    {
        penlightColorSelectCanvasGroup.FadeTo(alpha, FadeTime);
        // The header mirrors the panel: a panel going to 1 sends it to 0, and the other way round.
        penlightSelectHeader.FadeTo(1 - alpha, FadeTime);
    }

    private void Slide(RectTransform place, Action onFinish)
    {
        penlightColorTween?.Kill();
        penlightColorTween = penlightColorSelectRoot.MoveAnchoredTo(place.AnchoredPosition, SlideTime).With(Ease.OutBack).OnFinish(() =>
        {
            // Cleared before the callback, so that a slide started from there would not lose its
            // own entry.
            penlightColorTween = null;
            onFinish();
        });
    }
}
