namespace Velmo.UI;

/// <summary>Tells where more comes from, in the room that a short list leaves below its last row.</summary>
public sealed class ListHint : Component
{
    /// <summary>With less room a list looks full.</summary>
    private const float LeastHeight = 180;

    [Part] private readonly RectTransform words = null!;
    [Part] private readonly CustomText text = null!;

    private ListView? list;

    public void SetWordingText(string key) => text.SetWordingText(key);

    protected override void OnLateUpdate()
    {
        list ??= this.GetComponentInParent<ListView>()!;
        float free = list.ScrollRect.Viewport.Size.Y - list.ScrollRect.Content!.Size.Y;
        words.SceneObject.SetActive(list.DataNum > 0 && free >= LeastHeight);
        words.Size = words.Size with { Y = free };
    }
}
