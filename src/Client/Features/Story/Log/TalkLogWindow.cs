/*
 * Keeps the lines of a story in a scrolling window that grows and shrinks as it opens and closes.
 * AddLog stacks cells downwards and uses the height of cellRoot as its only record of where the
 * next one goes. Open and Close share IsOpen and one scale motion, and Initialize sets all of this
 * back before another story.
 */
namespace Velmo;

/// <summary>What has been said in a story so far, the newest at the bottom.</summary>
public sealed class TalkLogWindow : Component
{
    private const float OpenTime = 0.125f;

    [Part] private readonly SceneObject contentRoot = null!;
    [Part] private readonly CustomScrollRect customScrollRect = null!;
    [Part] private readonly RectTransform cellRoot = null!;
    [Part] private readonly CustomButton closeButton = null!;
    [Part] private readonly UIPartsFillCover fillCover = null!;
    private Motion? openTweener;
    private Action? onClosed;

    /// <summary>Until it begins to close.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Empty and closed, for another story.</summary>
    public void Initialize()
    {
        // Cells and height have to go together, or the first line of the next story would be
        // placed below an empty space.
        GameObjectUtility.DestroyInTransform(cellRoot);
        cellRoot.Size = cellRoot.Size with { Y = 0 };
        openTweener?.Kill();
        (IsOpen, onClosed) = (false, null);
        closeButton.Interactable = false;
        contentRoot.Transform.LocalScale = Vector3.Zero;
        SceneObject.SetActive(false);
    }

    /// <param name="voiceId">Empty for a line that nobody speaks.</param>
    public void AddLog(int character2dId, string viewName, string textBody, string voiceId)
    {
        var cell = Templates.Create<TalkLogWindowCell>(cellRoot.SceneObject);
        cell.Setup(new TalkLogWindowCell.ViewData(character2dId, viewName, voiceId, textBody));
        // The height so far is the place of the new cell. Cells of 80 and 60 stand at 0 and -80
        // and leave a height of 140. The new height is added only after this, and after Setup has
        // filled the cell.
        cell.RectTransform.AnchoredPosition = cell.RectTransform.AnchoredPosition with { Y = -cellRoot.Size.Y };
        cellRoot.Size += new Vector2(0, cell.GetCellHeight());
    }

    /// <param name="onClosed">The reader turns to the story again.</param>
    public void Open(Action? onClosed = null)
    {
        // While the window is open a further call changes nothing, and its callback is dropped.
        if (IsOpen) return;
        (IsOpen, this.onClosed) = (true, onClosed);
        SceneObject.SetActive(true);
        contentRoot.Transform.LocalScale = Vector3.Zero;
        fillCover.FillColor = ColorUtility.BLACK_ALPHA_0;
        fillCover.Fader.Play(ColorUtility.BLACK_ALPHA_HALF, 0, OpenTime, null);
        // The button works only once the window has its full size. Close itself can be called
        // earlier, as the back key does.
        Scale(1, () => closeButton.Interactable = true);
        // What does not fit is how far to scroll to reach the newest line: a height of 900 in a
        // viewport of 600 gives 300. If all fits it is 0, and the scrollbar is hidden.
        float beyond = Math.Max(cellRoot.Size.Y - customScrollRect.Viewport.Size.Y, 0);
        customScrollRect.Position = new ScrollPosition(0, beyond);
        customScrollRect.VerticalScrollbar?.SceneObject.SetActive(beyond > 0);
    }

    public void Close()
    {
        if (!IsOpen) return;
        // This falls before the callback runs, so a second call returns at once and the callback
        // comes once for each opening. It comes when the closing begins, not when the window is
        // gone.
        IsOpen = false;
        closeButton.Interactable = false;
        fillCover.Fader.Play(ColorUtility.BLACK_ALPHA_0, 0, OpenTime, null);
        Scale(0, () => SceneObject.SetActive(false));
        onClosed?.Invoke();
    }

    public void OnHardwareBackKeyProcess() => Close();

    private void Scale(float scale, Action onFinished)
    {
        // Only one scale motion may run. A closing that went on after a new Open would still
        // switch the window off at its end.
        openTweener?.Kill();
        openTweener = contentRoot.Transform.ScaleTo(scale, OpenTime).With(Ease.Linear).OnFinish(onFinished);
    }
}
