/*
 * Runs one download as a set of cooperative routines that share the state of this object. Run
 * waits for its turn, starts the workers and a routine that saves now and then, and reports the
 * end when all workers are done. Each worker takes its share of the bundles, fetches them through
 * DownloadOne and, after a failure, goes through Ask, which holds the others back until there is
 * an answer. Checks and marks with no yield between them cannot be interrupted by another worker;
 * keep it so when changing them.
 */
using System.Collections;

namespace Velmo;

public sealed partial class AssetBundleManager
{
    /// <summary>One download: several workers side by side, one bundle each at a time. An error of one holds up all until it is answered.</summary>
    private sealed class DownloadRun(
        AssetBundleManager manager, DownloadInfo info, int workerCount,
        DownloadEventHandler? onProgress, DownloadEventHandler? onFinished, DownloadEventHandler? onError)
    {
        /// <summary>A bundle of 20 MB or more travels alone.</summary>
        private const long HUGE_FILE_SIZE = 20_971_520;

        private const float SecondsBetweenSaves = 2;

        private readonly WorkerState[] workers = new WorkerState[workerCount];
        /// <summary>
        /// Requests under way, kept so that Abort can reach them.
        /// </summary>
        private readonly List<WebRequestClient> transfers = [];
        private bool awaitsAnswer;
        private bool isAborted;

        /// <summary>
        /// Ready has to stay first: a new array is filled with the zero value.
        /// </summary>
        private enum WorkerState
        {
            /// <summary>Between two bundles.</summary>
            Ready, NormalDL, HugeDL,
        }

        public IEnumerator Run()
        {
            while (manager.IsDownloading) yield return null;
            // No yield lies between the end of the wait and this line, so two waiting runs cannot
            // both take the place.
            manager.currentRun = this;
            Routine saving = manager.StartRoutine(SaveNowAndThen());
            // All workers are started before the first is waited for; otherwise they would run one
            // after another.
            Routine[] working = [.. Enumerable.Range(0, workerCount).Select(k => manager.StartRoutine(Work(k)))];
            foreach (Routine worker in working) yield return worker;

            manager.StopRoutine(saving);
            manager.SaveClientAssetBundleInfoCore(isForce: true);
            // Cleared before the handler is called, so a download started from there need not wait
            // for this one.
            manager.currentRun = null;
            onFinished?.Invoke(info);
        }

        /// <summary>
        /// Dropping the handlers makes the end silent. The workers stop at their next check, and
        /// the manager counts as downloading until Run has come to its end.
        /// </summary>
        public void Abort()
        {
            isAborted = true;
            onProgress = onFinished = onError = null;
            foreach (WebRequestClient transfer in transfers) transfer.Abort();
        }

        /// <summary>Bundle i is fetched by worker i modulo their number.</summary>
        private IEnumerator Work(int k)
        {
            // With 7 bundles and 3 workers, worker 0 takes 0, 3 and 6, worker 1 takes 1 and 4,
            // worker 2 takes 2 and 5.
            for (int i = k; i < info.Bundles.Count && !isAborted; i += workerCount)
            {
                AssetBundleElement element = info.Bundles.GetAt(i).Value;
                while (workers.Contains(WorkerState.HugeDL)) yield return null;
                if (manager.IsCached(element))
                {
                    // The download before this one has brought it.
                    CountOne();
                    continue;
                }

                workers[k] = WorkerState.NormalDL;
                if (element.fileSize >= HUGE_FILE_SIZE)
                {
                    // The mark keeps the others from starting a new bundle; then this worker waits
                    // until they are Ready. Of 3 workers, 2 must be.
                    workers[k] = WorkerState.HugeDL;
                    while (workers.Count(state => state == WorkerState.Ready) < workerCount - 1) yield return null;
                }

                while (!isAborted)
                {
                    var attempt = new Attempt();
                    yield return DownloadOne(element, attempt);
                    bool wasAnswered = awaitsAnswer; // An answer to another one's error counts for this one too.
                    while (awaitsAnswer) yield return null;
                    // Even a worker that succeeded gets here only after another's error has been
                    // answered.
                    if (attempt.Succeeded || isAborted) break;
                    if (!wasAnswered) yield return Ask(attempt);
                }

                // Also reached after an abort, so that a worker waiting to travel alone is
                // released.
                workers[k] = WorkerState.Ready;
            }
        }

        private IEnumerator DownloadOne(AssetBundleElement element, Attempt attempt)
        {
            string path = PathOf(element)!;
            attempt.Url = $"{manager.assetBundleURLBase}/{element.bundleName}?t={DateTime.Now:yyyyMMddHHmmss}";

            // Disposed however the routine ends, which deletes the partial file if it was not
            // moved into place.
            using var handler = new AssetBundleDownloadHandler(path, element.fileSize);
            var client = new WebRequestClient();
            transfers.Add(client);
            client.Get(attempt.Url, handler);
            client.SendRequest();
            HttpResult result = client.ResultInfo!;
            yield return client.WaitForResponse((_, progress) => Report(progress));
            transfers.Remove(client);
            if (isAborted) yield break;

            attempt.Result = result;
            // Complete is tried only after a successful request; it fails when the length differs
            // from the catalogue's or the move fails.
            attempt.Succeeded = result.HttpStatus == HttpResult.Status.Success && handler.Complete();
            // Read after Complete, since flushing to disk can also find the disk full.
            attempt.IsFullDisk = handler.IsFullDisk;
            client.Close();
            if (attempt.Succeeded)
            {
                manager.Enter(element);
                info.BundleUrl = attempt.Url;
                CountOne();
            }
            else
            {
                LogUtility.LogError("[Download Finish]Status Write:{0} Http:{1} Name:{2}", handler.Status, result.HttpStatus, element.bundleName);
            }
        }

        private void CountOne()
        {
            info.CompletedNumber++;
            // Replaces an error code left by an earlier failure that was retried with success.
            if (info.CompletedNumber == info.FileNumber) info.ResultCode = DownloadResultCode.Success;
        }

        private IEnumerator Ask(Attempt failed)
        {
            awaitsAnswer = true;
            info.ResultCode = failed.IsFullDisk ? DownloadResultCode.StorageError : DownloadResultCode.DownloadError;
            (info.HttpResult, info.BundleUrl) = (failed.Result, failed.Url);
            // Reset before the handler is called, or the Retry given to an earlier error would
            // count as the answer. With no handler the download is cancelled.
            info.ErrorAction = onError is null ? DownloadErrorAction.Cancel : DownloadErrorAction.None;
            onError?.Invoke(info);
            while (info.ErrorAction == DownloadErrorAction.None && !isAborted) yield return null;
            // Unlike Abort, Cancel keeps the handlers, so onFinished is still called, with the
            // error's code. Transfers under way run out, but are not entered.
            isAborted |= info.ErrorAction == DownloadErrorAction.Cancel;
            awaitsAnswer = false;
        }

        private void Report(float progress)
        {
            info.SingleProgress = progress;
            // With 1 of 4 files done and another half way, this gives 1.5 / 4 = 0.375. A second
            // worker reporting 0.1 would give 0.275; the maximum keeps the value from falling.
            info.AllProgress = Math.Max(info.AllProgress, (info.CompletedNumber + progress) / info.FileNumber);
            onProgress?.Invoke(info);
        }

        private IEnumerator SaveNowAndThen()
        {
            // Ends only when Run stops this routine.
            while (true)
            {
                yield return Wait.RealSeconds(SecondsBetweenSaves);
                manager.SaveClientAssetBundleInfoCore(isForce: false);
            }
        }

        /// <summary>
        /// Carries the outcome out of DownloadOne, since an iterator cannot return one. Each try
        /// gets a new one.
        /// </summary>
        private sealed class Attempt
        {
            public bool Succeeded { get; set; }

            public bool IsFullDisk { get; set; }

            public string Url { get; set; } = "";

            public HttpResult? Result { get; set; }
        }
    }
}
