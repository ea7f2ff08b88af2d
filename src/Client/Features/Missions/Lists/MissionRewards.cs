namespace Velmo;

/// <summary>What missions pay.</summary>
internal static class MissionRewards
{
    /// <param name="owner">For the log, when a box is missing.</param>
    public static MasterResourceBox[] Find(IEnumerable<int>? ids, string owner)
    {
        var boxes = new List<MasterResourceBox>();
        foreach (int id in ids ?? [])
        {
            MasterResourceBox? box = MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_MISSION_REWARD, id);
            if (box?.IsExistDetails() == true) boxes.Add(box);
            else LogUtility.LogError("The reward {0} of {1} holds nothing", id, owner);
        }

        return [.. boxes];
    }

    /// <summary>Each thing for itself, whether its box shows it or not.</summary>
    public static UserResource[] Open(IEnumerable<MasterResourceBox> boxes) =>
        [.. boxes.SelectMany(static box => box.details!).Select(static detail => new UserResource(detail))];

    /// <summary>Draws them anew under an object.</summary>
    /// <returns>How many there are.</returns>
    public static int Draw(IEnumerable<MasterResourceBox> boxes, RectTransform root, UIPartsThumbnail.Size size)
    {
        GameObjectUtility.DestroyInTransform(root);
        int count = 0;
        foreach (MasterResourceBox box in boxes)
        {
            if (box.resourceBoxType != MasterResourceBox.VIEW_TYPE_EXPAND)
            {
                UserResourceFactory.CreateThumbnail(box, root, size);
                count++;
                continue;
            }

            foreach (ResourceBoxDetail detail in box.details!)
                if (UserResourceFactory.CreateThumbnail(detail, root, size) is not null) count++;
        }

        return count;
    }

    /// <summary>Draws the titles among them anew, as they are worn.</summary>
    /// <returns>The name of the last one.</returns>
    public static string DrawHonors(IEnumerable<MasterResourceBox> boxes, RectTransform root, UIPartsHonorImage.Size size, bool emitEffect)
    {
        GameObjectUtility.DestroyInTransform(root);
        string name = "";
        foreach (MasterResourceBox box in boxes.Where(static box => box.resourceBoxType == MasterResourceBox.VIEW_TYPE_EXPAND))
        {
            ResourceBoxDetail? detail = Array.Find(box.details!, static it => it.resourceType == UserResource.RESOURCE_TYPE_HONOR);
            if (detail is null || MasterDataManager.Instance.GetMasterHonor(detail.resourceId) is not { } honor) continue;
            HonorUtility.CreateHonorImage(honor, detail.resourceLevel, HonorSlot.main, root.SceneObject, size, emitEffect);
            name = HonorUtility.GetHonorNameStr(honor, detail.resourceLevel);
        }

        return name;
    }

    /// <summary>The name of the last thing, and what it is good for, or the name of the box that does not open.</summary>
    public static string NameOf(IEnumerable<MasterResourceBox> boxes) => boxes.LastOrDefault() switch
    {
        null => "",
        { resourceBoxType: MasterResourceBox.VIEW_TYPE_EXPAND } box => Describe(new UserResource(box.details![^1])),
        var box => box.name ?? "",
    };

    private static string Describe(UserResource thing)
    {
        string name = UserResourceFactory.GetResourceName(thing), description = UserResourceFactory.GetResourceDescription(thing);
        return description.Length == 0 ? name : $"{name}\n<size=24>{description}</size>";
    }
}
