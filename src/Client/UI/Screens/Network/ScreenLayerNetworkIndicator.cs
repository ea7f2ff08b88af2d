/*
 * Shows a small network sign while holdingObjects has an entry, and can grow it into a download
 * gauge. Hold adds a holder and has the manager keep the screen; Release takes one away and may
 * start ExitScreen, which removes the screen once nobody holds it. OnInitComponent sets the small
 * layout, UpdateDownloadProgress the large one.
 */
using System.Collections;

namespace Velmo;

/// <summary>A small sign that the game waits for the network. It stays for as long as somebody holds it.</summary>
public class ScreenLayerNetworkIndicator : ScreenLayer
{
    public const int BG_WIDTH = 360;
    public const int BG_HEIGHT = 65;
    public const int BG_WIDTH_FULL = 445;
    public const int BG_HEIGHT_FULL = 110;
    public const int NOTICE_OBJECT_POS_Y = -33;
    public const int NOTICE_OBJECT_POS_Y_FULL = -33;

    private readonly HolderSet holdingObjects = new();
    [Part] private readonly RectTransform backgroundImage = null!;
    [Part] private readonly UIPartsGauge dlGauge = null!;
    [Part] private readonly SceneObject downloadProgressParentObj = null!;
    [Part] private readonly Text progressText = null!;
    [Part] private readonly RectTransform noticeObject = null!;
    [Part] private readonly UIPartsFillCover fillCover = null!;

    public enum DisplayType
    {
        Landscape = 0,
        Portrait = 1,
    }

    /// <summary>
    /// Shared by the whole class. OnCreated sets it to Landscape, so a value given before the
    /// screen is made is lost.
    /// </summary>
    public static DisplayType CurrentDisplayType { get; set; }

    public void Hold(object holdObject)
    {
        holdingObjects.Add(holdObject);
        ScreenManager.Instance.KeepScreen(this);
    }

    public void Release(object holdObject)
    {
        if (holdingObjects.RemoveLast(holdObject) && SceneObject.ActiveInHierarchy) StartRoutine(ExitScreen());
    }

    /// <summary>Grows and shows how far a download is, from 0 to 1.</summary>
    public void UpdateDownloadProgress(float progress)
    {
        // The large layout stays until OnInitComponent runs again; the end of a download does not
        // shrink it.
        downloadProgressParentObj.SetActive(true);
        SetLayout(new Vector2(BG_WIDTH_FULL, BG_HEIGHT_FULL), NOTICE_OBJECT_POS_Y_FULL);
        ShowProgress(progress);
    }

    public void ShowCover() => fillCover.SceneObject.SetActive(true);

    public void HideCover() => fillCover.SceneObject.SetActive(false);

    /// <summary>The sign looks the same either way.</summary>
    public void UpdateDisplayType()
    {
    }

    protected virtual IEnumerator ExitScreen()
    {
        while (state != State.Playing) yield return null;
        // Counted again because somebody may have called Hold while the loop waited for Playing.
        // The screen then stays.
        if (holdingObjects.Count == 0) ScreenManager.Instance.RemoveScreen(MenuScreenType.NetworkIndicator);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CurrentDisplayType = DisplayType.Landscape;
        HideCover();
    }

    /// <summary>
    /// Runs before the way in starts, so an entry begins small and at 0% even if a download had
    /// left the sign large.
    /// </summary>
    protected override void OnInitComponent()
    {
        HideCover();
        downloadProgressParentObj.SetActive(false);
        SetLayout(new Vector2(BG_WIDTH, BG_HEIGHT), NOTICE_OBJECT_POS_Y);
        ShowProgress(0);
    }

    protected override void OnExited() => HideCover();

    private void SetLayout(Vector2 size, float noticeY)
    {
        backgroundImage.Size = size;
        noticeObject.AnchoredPosition = noticeObject.AnchoredPosition with { Y = noticeY };
    }

    private void ShowProgress(float progress)
    {
        // Keeps gauge and text in step for values out of range: 0.125 reads 12.5%, 1.2 reads 100%.
        progress = Math.Clamp(progress, 0, 1);
        dlGauge.Setup(progress);
        progressText.Content = $"{progress * 100:G7}%";
    }
}
