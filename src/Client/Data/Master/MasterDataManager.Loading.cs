using System.Collections;

namespace Velmo;

public sealed partial class MasterDataManager
{
    private const string CACHE_DIRECTORY = "master";

    private MasterDataCache cache = null!;
    private Task<CachedMaserDataAll?>? preloading;

    /// <summary>Of the tables on this device; empty when there are none that one could use.</summary>
    public string DataVersion { get; private set; } = "";

    /// <summary>Begins to read the cached tables on another thread, so that the login finds them ready.</summary>
    public void PreloadMaster()
    {
        if (DataVersion.Length > 0) preloading ??= OtherThreads.Do(cache.LoadTables);
    }

    /// <summary>Makes the tables of a version the present ones, from this device if it has them, otherwise from the server.</summary>
    /// <param name="snapshot">Names a build whose tables change under one version: it always downloads.</param>
    /// <param name="onFinished">
    /// Told once whether they are there: before this returns when nothing was sent, and with false when the player has given up.
    /// </param>
    public void LoadMaster(string? version, string? snapshot, Action<bool>? onFinished)
    {
        if (string.IsNullOrEmpty(snapshot) && DataVersion == version && LoadCachedMasterData())
        {
            onFinished?.Invoke(true);
            return;
        }

        APIExecutor.Instance.Execute(
            new GetSuiteMasterAPI(), OnFinish, () => onFinished?.Invoke(false));

        void OnFinish(APICore<EmptyRequest, MaserDataAll> call)
        {
            if (call.CurrentState == APIState.SuccessComplete) StartRoutine(UpdateMasterData(call.Response!, version ?? "", onFinished));
        }
    }

    /// <summary>Makes the cached tables the present ones, whatever their version. False when there are none.</summary>
    public bool LoadCachedMasterData()
    {
        CachedMaserDataAll? tables = preloading != null ? preloading.Result : cache.LoadTables();
        preloading = null;
        if (tables == null) return false;
        Data = tables;
        return true;
    }

    /// <summary>Deletes the tables on this device. Those that are loaded stay in use.</summary>
    public void DeleteMasterCache()
    {
        preloading = null;
        cache.Delete();
        DataVersion = "";
    }

    /// <summary>Sorting and saving the tables takes longer than a frame.</summary>
    private IEnumerator UpdateMasterData(MaserDataAll tables, string version, Action<bool>? onFinished)
    {
        Task<(CachedMaserDataAll Tables, bool IsSaved)> building = OtherThreads.Do(() =>
        {
            var built = new CachedMaserDataAll(tables);
            return (built, cache.Save(built, version));
        });
        while (!building.IsCompleted) yield return null;

        if (building.IsCompletedSuccessfully)
        {
            Data = building.Result.Tables;
            DataVersion = building.Result.IsSaved ? version : "";
            preloading = null;
            onFinished?.Invoke(true);
            yield break;
        }

        LogUtility.LogException(building.Exception!.GetBaseException());
        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "WORD_ERROR", "MSG_CREATE_MASTER_ERROR", "WORD_OK", () => onFinished?.Invoke(false), DialogSize.Small);
    }
}
