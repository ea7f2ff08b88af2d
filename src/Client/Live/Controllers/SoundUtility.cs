using System.Collections;

namespace Velmo;

/// <summary>Measures how long a sound takes from the game to the ear.</summary>
public static class SoundUtility
{
    private const int Attempts = 3;

    /// <param name="callback">Gets milliseconds; 0 when the device does not tell.</param>
    public static IEnumerator EstimateAudioLatency(Action<uint> callback)
    {
        uint latency = 0;
        LatencyEstimator estimator = GameLoop.Current.Audio.CreateLatencyEstimator();
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            estimator.Start();
            while (estimator.Status == LatencyStatus.Processing) yield return null;
            latency = estimator.Latency;
            bool isDone = estimator.Status == LatencyStatus.Done;
            estimator.Stop();
            if (isDone) break;
        }

        callback(latency);
        yield return null;
    }
}
