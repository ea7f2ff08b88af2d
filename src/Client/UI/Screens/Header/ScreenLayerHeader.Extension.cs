/*
 * Keeps up to two extension panels for the header: the current one on view and a reserve waiting
 * to replace it. CreateExtension fills the reserve, and ShowExtention moves it into the current
 * place through TakeReserve, so creating comes before showing. headerType remembers whether the
 * header belongs to such a panel or to the player's, and ShowCurrentHeaderType and
 * HideCurrentHeaderType follow it. Both panels hang under extensionRoot and share one tween and
 * one display state.
 */
namespace Velmo;

/// <summary>Panels of a screen's own. There are two at most: the one that is shown, and one that is ready to take its place.</summary>
public sealed partial class ScreenLayerHeader
{
    [Part] private readonly TweenPosition extensionTween = null!;
    [Part] private readonly SceneObject extensionRoot = null!;
    private HeaderType headerType;
    private DisplayState extensionDisplayState;
    private HeaderExtensionBase? currentHeaderExtension;
    private HeaderExtensionBase? reserveHeaderExtension;

    public void ShowCurrentHeaderType(bool isAnim)
    {
        if (headerType == HeaderType.Extension) ShowExtention(isAnim);
        else ShowPlayerInfo(isAnim);
    }

    public void HideCurrentHeaderType(bool isAnim)
    {
        if (headerType == HeaderType.Extension) HideExtension(isAnim);
        else HidePlayerInfo(isAnim);
    }

    public void SetHeaderType(HeaderType type, bool isAnim)
    {
        // The same type again does nothing, not even show a panel that is hidden;
        // ShowCurrentHeaderType does that.
        if (headerType == type) return;
        headerType = type;
        switch (type)
        {
            case HeaderType.Extension:
                HidePlayerInfo(isAnim);
                ShowExtention(isAnim);
                break;
            case HeaderType.PlayerInfo:
                HideExtension(isAnim);
                ShowPlayerInfo(isAnim);
                break;
            default:
                LogUtility.LogError("不明なヘッダー種別.{0}", type);
                break;
        }
    }

    /// <summary>Prepares a panel, which <see cref="ShowExtention"/> then shows. One that exists is not made twice.</summary>
    public void CreateExtension(string extensionPrefabPath, Action<HeaderExtensionBase>? onInitialize)
    {
        // A match only gets the new handler; Initialize is not run for it here, but in
        // InitializeExtension.
        foreach (HeaderExtensionBase? made in (ReadOnlySpan<HeaderExtensionBase?>)[currentHeaderExtension, reserveHeaderExtension])
        {
            if (made?.PrefabPath != extensionPrefabPath) continue;
            made.OnInitialize = onInitialize;
            return;
        }

        Safely.Run(() =>
        {
            // Looked up before the old reserve is destroyed, so a lookup that throws leaves that
            // reserve in place.
            Template template = Templates.Library.Get(extensionPrefabPath);
            reserveHeaderExtension?.SceneObject.Destroy();
            reserveHeaderExtension = template.Create(extensionRoot).GetComponent<HeaderExtensionBase>()!;
            reserveHeaderExtension.OnInitialize = onInitialize;
            reserveHeaderExtension.Initialize();
            reserveHeaderExtension.SceneObject.SetActive(false);
        });
    }

    /// <summary>Shows the prepared panel. Where another one stands, that one slides out first.</summary>
    public void ShowExtention(bool isAnim)
    {
        headerType = HeaderType.Extension;
        bool isChange = currentHeaderExtension is not null && reserveHeaderExtension is not null;
        if (Change(ref extensionDisplayState, DisplayState.Show))
        {
            TakeReserve();
            Show(extensionTween, isAnim);
        }
        else if (isChange)
        {
            // The panel is already out, so the swap waits for the slide back: only then is the old
            // one destroyed and the new one slid in. This is animated even when isAnim is false.
            extensionTween.SetCallback(_ =>
            {
                TakeReserve();
                Show(extensionTween, isAnim: true);
            });
            extensionTween.Play(TweenBase.PlayDirection.Back);
        }
    }

    public void HideExtension(bool isAnim)
    {
        if (Change(ref extensionDisplayState, DisplayState.Hide)) Hide(extensionTween, isAnim);
    }

    public void InitializeExtension()
    {
        currentHeaderExtension?.Initialize();
        reserveHeaderExtension?.Initialize();
    }

    public void UpdateExtension()
    {
        currentHeaderExtension?.UpdateInfo();
        reserveHeaderExtension?.UpdateInfo();
    }

    /// <summary>
    /// Without a reserve the current panel stays and is merely switched on again, as when the same
    /// extension is hidden and shown once more.
    /// </summary>
    private void TakeReserve()
    {
        if (reserveHeaderExtension is not null)
        {
            currentHeaderExtension?.SceneObject.Destroy();
            currentHeaderExtension = reserveHeaderExtension;
            reserveHeaderExtension = null;
        }

        currentHeaderExtension?.SceneObject.SetActive(true);
    }
}
