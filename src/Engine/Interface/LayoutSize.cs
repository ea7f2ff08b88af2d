namespace Velmo.Engine;

/// <summary>What an object wants along one axis: 0 is the width, 1 the height.</summary>
internal readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    /// <param name="keepsSize">Whether an object that wants nothing wants the size that it has.</param>
    public static LayoutSize Of(RectTransform rect, int axis, bool keepsSize = true)
    {
        float min = -1, preferred = -1;
        LayoutElement? element = null;
        foreach (Component component in rect.SceneObject.ComponentList)
        {
            if (!component.Enabled) continue;
            if (component is LayoutElement found) element = found;
            if (component is not ILayoutSize sized) continue;
            // A group finds both in one walk; asked twice, each level of groups would double the work.
            LayoutSize own = sized is LayoutGroup group ? group.Measure(axis)
                : axis == 0 ? new LayoutSize(sized.MinWidth, sized.PreferredWidth, 0)
                : new LayoutSize(sized.MinHeight, sized.PreferredHeight, 0);
            (min, preferred) = (MathF.Max(min, own.Min), MathF.Max(preferred, own.Preferred));
        }

        float flexible = 0;
        if (element is not null)
        {
            float ownMin = axis == 0 ? element.MinWidth : element.MinHeight;
            float ownPreferred = axis == 0 ? element.PreferredWidth : element.PreferredHeight;
            flexible = axis == 0 ? element.FlexibleWidth : element.FlexibleHeight;
            if (ownMin >= 0) min = ownMin;
            if (ownPreferred >= 0) preferred = ownPreferred;
            else if (flexible > 0 && preferred < 0) preferred = 0;
        }

        if (preferred < 0) preferred = MathF.Max(min, keepsSize ? rect.Size[axis] : 0);
        if (min < 0) min = preferred;
        return new LayoutSize(min, MathF.Max(min, preferred), flexible);
    }
}
