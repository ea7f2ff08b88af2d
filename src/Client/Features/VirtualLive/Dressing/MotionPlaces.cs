namespace Velmo;

/// <summary>Which movements an avatar has at hand, and where. None lies in two places. 0 is none.</summary>
public sealed class MotionPlaces(int count)
{
    private readonly int[] ids = new int[count], saved = new int[count];

    public ReadOnlySpan<int> Ids => ids;

    /// <summary>The chosen place; less than 0 for none.</summary>
    public int Chosen { get; private set; } = -1;

    /// <summary>The chosen movement: that of the chosen place, if there is one.</summary>
    public int Motion { get; private set; }

    public bool IsChanged => !ids.AsSpan().SequenceEqual(saved);

    public void ChooseNothing() => (Chosen, Motion) = (-1, 0);

    /// <summary>Reads what the server keeps. A place that does not exist, or is taken, gives way to the nearest free one.</summary>
    /// <param name="owned">Others are left out.</param>
    public void Load(IEnumerable<UserAvatarMotionFavorite> favorites, IReadOnlySet<int> owned)
    {
        Array.Clear(ids);
        foreach (UserAvatarMotionFavorite favorite in favorites.OrderBy(static it => it.num))
        {
            if (!owned.Contains(favorite.avatarMotionId) || ids.Contains(favorite.avatarMotionId)) continue;
            int[] free = [.. Enumerable.Range(0, ids.Length).Where(place => ids[place] == 0)];
            if (free.Length > 0) ids[free.MinBy(place => Math.Abs((long)place - favorite.num))] = favorite.avatarMotionId;
        }

        ids.CopyTo(saved, 0);
        if (Chosen >= 0) Motion = ids[Chosen];
    }

    /// <summary>It goes into the chosen place. What lies there goes where it comes from.</summary>
    /// <returns>Whether anything has changed.</returns>
    public bool ChooseMotion(int id)
    {
        if (id == Motion) return false;
        Motion = id;
        if (Chosen >= 0) Put(Chosen);
        return true;
    }

    /// <summary>Whoever has chosen a movement before puts it there.</summary>
    /// <inheritdoc cref="ChooseMotion"/>
    public bool ChoosePlace(int place)
    {
        if (place == Chosen) return false;
        if (Chosen < 0 && Motion > 0) Put(place);
        (Chosen, Motion) = (place, ids[place]);
        return true;
    }

    private void Put(int place)
    {
        int from = Array.IndexOf(ids, Motion);
        if (from >= 0) ids[from] = ids[place];
        ids[place] = Motion;
    }
}
