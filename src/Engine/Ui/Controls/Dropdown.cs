using Engine.Content;

namespace Engine.Ui;

/// <summary>One of several texts, chosen from a list that opens in front of everything.</summary>
public sealed class Dropdown : Choice
{
    private const int ListSortingOrder = 30_000;

    private readonly List<Button> _items = [];
    private Modal? _modal;

    /// <summary>Shows the chosen option.</summary>
    [field: Serialized]
    public Text? Caption { get; set; }

    /// <summary>An inactive child that hangs below the control. It opens above where the screen ends.</summary>
    [field: Serialized]
    public RectTransform List { get; set; } = null!;

    /// <summary>
    /// An inactive entry within the list, copied beside itself for each option. Its first text shows the option; a child
    /// named "Checkmark" is active in the chosen one.
    /// </summary>
    [field: Serialized]
    public Button ItemTemplate { get; set; } = null!;

    /// <summary>The list is as high as the parent of its entries asks, up to this.</summary>
    [field: Serialized]
    public float MaxListHeight { get; set; } = 420;

    /// <summary>The text of the template, whose font the entries take when the list next opens.</summary>
    public Text ItemText => ItemTemplate.SceneObject.GetInChildren<Text>()!;

    public bool IsOpen => List.SceneObject.IsActive;

    public void Open()
    {
        if (IsOpen || _options.Count == 0)
        {
            return;
        }

        _modal ??= PrepareList();
        _items.AddRange(_options.Select(CreateItem));
        _modal.FirstSelected = _items[_value];
        List.SceneObject.IsActive = true;
        PlaceList();
        _items[_value].Select();
        List.SceneObject.GetInChildren<ScrollView>()?.Reveal(_items[_value].RectTransform, isInstant: true);
    }

    public void Close()
    {
        List.SceneObject.IsActive = false;
        foreach (var item in _items)
        {
            item.SceneObject.IsActive = false;
            item.SceneObject.Destroy();
        }

        _items.Clear();
    }

    protected override void Show(string chosen) => Caption?.Value = chosen;

    protected override void OnClick() => Open();

    protected override void OnEnable()
    {
        base.OnEnable();
        SetWithoutNotify(_value);
    }

    protected override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    private Modal PrepareList()
    {
        List.SceneObject.Add(new Canvas { OverrideSorting = true, SortingOrder = ListSortingOrder });
        List.SceneObject.Get<Graphic>()?.RaycastTarget = true;
        var modal = List.SceneObject.Add<Modal>();
        modal.BackPressed += Close;
        modal.PressedOutside += Close;
        return modal;
    }

    private Button CreateItem(string option, int index)
    {
        var item = ItemTemplate.SceneObject.Instantiate(ItemTemplate.SceneObject.Parent).Require<Button>();
        item.SceneObject.GetInChildren<Text>()!.Value = option;
        item.SceneObject.Find("Checkmark")?.IsActive = index == _value;
        item.SceneObject.IsActive = true;
        item.Clicks.Subscribe(_ =>
        {
            Close();
            Value = index;
        });
        return item;
    }

    private void PlaceList()
    {
        var gap = Math.Abs(List.AnchoredPosition.Y);
        List.RebuildLayout();
        var wanted = ItemTemplate.SceneObject.Parent!.RectTransform.Measure(Axis.Vertical).Preferred;
        var height = Math.Min(MaxListHeight, wanted);
        var canvas = RectTransform.Canvas!;
        var own = RectTransform.ScreenRect;
        var (below, above) = (
            own.Min.Y / canvas.ScaleFactor - 2 * gap,
            (canvas.PixelRect.Max.Y - own.Max.Y) / canvas.ScaleFactor - 2 * gap
        );
        var opensUp = below < height && above > below;
        height = Math.Min(height, opensUp ? above : below);
        var edge = opensUp ? 1 : 0;
        (List.AnchorMin, List.AnchorMax) = (List.AnchorMin with { Y = edge }, List.AnchorMax with { Y = edge });
        List.Pivot = List.Pivot with { Y = 1 - edge };
        List.AnchoredPosition = List.AnchoredPosition with { Y = opensUp ? gap : -gap };
        List.SetSize(Axis.Vertical, height);
        List.RebuildLayout();
    }
}
