using System.Collections;

namespace Velmo;

/// <summary>The name of the area behind a door. It unrolls beside the door's sign, and a tap on it is one on the sign.</summary>
public sealed class AreaChangeIconHUD : Component
{
    private const string NamesAtlas = "AreaCommonAtlas";

    private static readonly string NamesBundle = AssetBundleNames.GetAreaName("area_common");

    /// <summary>Seconds: the pole grows, then the bar, then the name appears.</summary>
    private const float StepTime = 0.125f, TurnTime = 2 * StepTime;

    private const float BarHeight = 8, HalfBar = BarHeight / 2;

    /// <summary>Over the middle of the sign: where the pole begins, and how long it is where there is room for it. Lanterns of shops fit under the name.</summary>
    private const float PoleFoot = 44, PoleHeight = 172;

    /// <summary>From the middle of the sign to a name beside it.</summary>
    private const float Beside = 52;

    /// <summary>So far from the right edge stand the signs of home.</summary>
    private const float SignsWidth = 740;

    [Part] private readonly CanvasGroup masterCanvasGroup = null!;
    [Part] private readonly TweenAlpha infoTweenAlpha = null!;
    [Part] private readonly CustomImage verticalBar = null!;
    [Part] private readonly RectTransform sideBar = null!;
    [Part] private readonly RectTransform nameButton = null!;
    [Part] private readonly CustomImage areaNameImage = null!;

    public enum Status
    {
        Opening = 0,
        Open = 1,
        Closing = 2,
        Closed = 3,
    }

    public Status CurrentStatus
    {
        get;
        private set
        {
            field = value;
            masterCanvasGroup.BlocksHits = IsShown;
        }
    } = Status.Closed;

    public bool IsShown => CurrentStatus != Status.Closed;

    public Action? OnClickItem { get; set; }

    /// <summary>For a routine: the names of all areas lie in one large picture.</summary>
    public static IEnumerator ReadNames() => AssetBundleUtility.ReadAhead<SpriteAtlas>(NamesBundle, NamesAtlas);

    public void Setup(int areaId)
    {
        sideBar.Size = Vector2.Zero;
        areaNameImage.Sprite = AssetBundleUtility.LoadAsset<SpriteAtlas>(NamesBundle, NamesAtlas)?.Find($"areaName{areaId}");
        areaNameImage.SetNativeSize();
        nameButton.Size = nameButton.Size with { X = areaNameImage.RectTransform.Size.X };
        infoTweenAlpha.TweenTarget.Alpha = 0;
    }

    /// <summary>Only when it is closed: whatever is on its way ends first.</summary>
    public void Open()
    {
        if (CurrentStatus != Status.Closed) return;
        Begin(Status.Opening, Status.Open);
        infoTweenAlpha.Stop();
        infoTweenAlpha.TweenTarget.Alpha = 1;
        (verticalBar.FillAmount, sideBar.Size, areaNameImage.Color) = (0, new Vector2(0, BarHeight), ColorUtility.WHITE_ALPHA_0);
        var width = new Vector2(areaNameImage.RectTransform.Size.X, BarHeight);
        Motion.To(() => verticalBar.FillAmount, value => verticalBar.FillAmount = value, 1, StepTime).After(StepTime).On(SceneObject);
        sideBar.ResizeTo(width, StepTime).After(2 * StepTime);
        areaNameImage.FadeTo(1, StepTime).After(3 * StepTime);
    }

    public void Close()
    {
        if (CurrentStatus != Status.Open) return;
        Begin(Status.Closing, Status.Closed);
        infoTweenAlpha.Stop();
        infoTweenAlpha.Play(TweenBase.PlayDirection.Back);
    }

    /// <summary>At a place of the screen. The name unrolls to the left where there are signs at the right, and stays below the header.</summary>
    public void Follow(Vector3 place)
    {
        Transform.Position = place;
        float width = areaNameImage.RectTransform.Size.X;
        bool isLeft = Transform.LocalPosition.X + width > ScreenManager.Instance.ContentSize.X / 2 - SignsWidth;
        sideBar.LocalScale = new Vector3(isLeft ? -1 : 1, 1, 1);
        float header = FreeSight.HeaderOver(Transform.LocalPosition.X - (isLeft ? width : 0));
        float room = ScreenManager.Instance.ContentSize.Y / 2 - header - Transform.LocalPosition.Y - PoleFoot - nameButton.Size.Y;
        float pole = Math.Clamp(room, 0, PoleHeight);
        verticalBar.RectTransform.Size = new Vector2(BarHeight, pole);
        // Without room over the sign the name stands beside it, and below the header until the sign has left the window.
        Vector2 moved = room < 0 ? new(isLeft ? -Beside : Beside, MathF.Max(room, -header - PoleFoot - nameButton.Size.Y)) : Vector2.Zero;
        sideBar.AnchoredPosition = moved + new Vector2(isLeft ? HalfBar : -HalfBar, PoleFoot + pole);
        nameButton.AnchoredPosition = moved + new Vector2(isLeft ? -HalfBar - width : HalfBar, PoleFoot + pole + HalfBar) + nameButton.Pivot * nameButton.Size;
    }

    public void FadeOut(float duration) => masterCanvasGroup.FadeTo(0, duration);

    public void FadeIn(float duration) => masterCanvasGroup.FadeTo(1, duration);

    public void OnClick() => SystemUtility.SafeCallback(OnClickItem);

    private void Begin(Status way, Status end)
    {
        CurrentStatus = way;
        Motion.Call(TurnTime, () => CurrentStatus = end).On(SceneObject);
    }
}
