using System.Collections;

namespace Velmo;

/// <summary>Waits for routines. Each ends without a word when its time is up; nothing is broken off.</summary>
public sealed partial class APIManager
{
    private const float WAIT_TIMEOUT = 10;

    /// <summary>Until nothing is running or waits.</summary>
    public IEnumerator WaitFinishSerialAPI() => WaitWhile(IsExecutingSerialAPI, WAIT_TIMEOUT);

    /// <summary>Until no other call than this one is on its way.</summary>
    public IEnumerator WaitFinishSerialAPI(string ignoreApiId) => WaitWhile(() => IsExecutingSerialAPI(ignoreApiId), WAIT_TIMEOUT);

    /// <inheritdoc cref="WaitFinishSerialAPI()"/>
    public IEnumerator WaitFinishAllAPI(float timeout) => WaitWhile(IsExecutingSerialAPI, timeout);

    private static IEnumerator WaitWhile(Func<bool> condition, float timeout)
    {
        for (double time = 0; condition();)
        {
            time += Time.DeltaTime;
            if (time >= timeout) yield break;
            yield return null;
        }
    }
}
