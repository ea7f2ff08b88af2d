using Velmo.Multiplay;

namespace Velmo;

/// <summary>Why there is no room.</summary>
internal static class VirtualLiveRoomErrors
{
    /// <summary>A service that takes nobody else is always told as such.</summary>
    public static void Show(MultiplayCallbackInfo? info, string titleKey, string messageKey, Action onClickOK)
    {
        if (info?.ErrorInfo.ResultCode == MultiplayManager.ERROR_CODE_CCU_LIMIT) (titleKey, messageKey) = ("WORD_ENTER_LIMIT", "MSG_LIVE_IS_FULL");
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(titleKey, messageKey, "WORD_OK", onClickOK, DialogSize.Small, DisplayLayerType.Layer_Overlay);
    }
}
