namespace Velmo.Engine;

/// <summary>What an object wants along one axis: 0 is the width, 1 the height.</summary>
internal readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    public static LayoutSize Of(RectTransform rect, int axis)
    {
        float min = -1, preferred = -1;
        LayoutElement? element = null;
        foreach (Component component in rect.SceneObject.ComponentList)
        {
            if (!component.Enabled) continue;
            if (component is LayoutElement found) element = found;
            if (component is not ILayoutSize sized) continue;
            min = MathF.Max(min, axis == 0 ? sized.MinWidth : sized.MinHeight);
            preferred = MathF.Max(preferred, axis == 0 ? sized.PreferredWidth : sized.PreferredHeight);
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

        if (preferred < 0) preferred = MathF.Max(min, rect.Size[axis]);
        if (min < 0) min = preferred;
        return new LayoutSize(min, MathF.Max(min, preferred), flexible);
    }
}
