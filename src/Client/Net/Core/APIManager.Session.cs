namespace Velmo;

public sealed partial class APIManager
{
    /// <summary>The sign-in that is under way, or that has failed while the player decides what to do.</summary>
    private APICoreParam? signIn;

    private bool IsSessionLost => UserAccountManager.Instance.IsLogin && string.IsNullOrEmpty(SessionToken);

    /// <summary>The player gives up a failed sign-in, or goes back to the title: the calls that wait end without dialogs of their own.</summary>
    internal void GiveUpWaiting()
    {
        signIn = null;
        APICoreParam[] waiting = [.. serialAPIExecuteQueue];
        serialAPIExecuteQueue.Clear();
        foreach (APICoreParam core in waiting)
        {
            core.GiveUp();
            executingAPI.Remove(core.ApiID);
        }
    }

    /// <summary>When the session is lost, one sign-in goes ahead of all calls that wait, and they carry the new session.</summary>
    private bool MustWaitForSession(APICoreParam next)
    {
        if (next.OpensSession) signIn = next;
        if (next.OpensSession || !IsSessionLost) return false;
        if (signIn == null) APIExecutor.Instance.Recertification();
        return true;
    }

    private void EndSignIn(APICoreParam core)
    {
        if (signIn == core && core.CurrentState == APIState.SuccessComplete) signIn = null;
    }
}
