namespace Velmo;

public sealed partial class CostumeSelectCell
{
    /// <summary>All colours of one design. The first one gives it its picture, its name and its place in lists.</summary>
    public sealed class ViewData : DesignBase<ChangeLiveCostumeColorCell.ViewData>
    {
        public List<MasterCostume3D> Costumes { get; } = [];

        public MasterCostume3D DefautCostume => Costumes[0];

        /// <summary>The colour that is worn or would be; none while the player has none.</summary>
        public MasterCostume3D? SelectCostume { get; private set; }

        public UserCostume3DStatus DefautCostumeStatus { get; private set; } = new();

        /// <summary>The player has no colour of it.</summary>
        public bool IsLock { get; private set; } = true;

        public void AddLiveCostume(MasterCostume3D costume)
        {
            Costumes.Add(costume);
            if (Costumes.Count == 1) UpdateData();
            if (StatusOf(costume).Status != CostumeStatus.available) return;
            IsLock = false;
            SelectCostume ??= costume;
        }

        public MasterCostume3D? Find(int costume3DId) => Costumes.Find(it => it.id == costume3DId);

        public MasterCostume3D? FindAndSelect(int costume3DId)
        {
            MasterCostume3D? found = Find(costume3DId);
            SelectCostume = found ?? SelectCostume;
            return found;
        }

        /// <summary>Locked designs were never seen, but they are not new either.</summary>
        /// <param name="seen">The first colours of the designs that were.</param>
        public bool IsUnseen(HashSet<int> seen) => !IsLock && !seen.Contains(DefautCostume.id);

        /// <summary>After the player's data have changed.</summary>
        public void UpdateData() => DefautCostumeStatus = StatusOf(DefautCostume);

        public void FillColors()
        {
            Colors.Clear();
            Colors.AddRange(Costumes.OrderBy(static it => it.colorId).Select(static it => new ChangeLiveCostumeColorCell.ViewData(it)));
        }

        public ChangeLiveCostumeColorCell.ViewData? GetColors(int index) => Colors.ElementAtOrDefault(index);

        /// <summary>Whoever has no record of a costume has never got it.</summary>
        private static UserCostume3DStatus StatusOf(MasterCostume3D costume) =>
            UserDataManager.Instance.GetCostume3DStatus(costume.id) ?? new UserCostume3DStatus { costume3dId = costume.id };
    }
}
