using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>
/// A list that drops down from the chosen item. It is drawn under another parent, so that nothing covers it, and stays
/// over the place at which it was authored.
/// </summary>
public sealed class ComboBox : Component
{
    [Serialized]
    internal Text m_ComboBoxText = null!;

    [Serialized]
    internal RectTransform m_Panel = null!;

    [Serialized]
    internal RectTransform m_ItemContainer = null!;

    [Serialized]
    internal RectTransform m_TargetTransform = null!;

    /// <summary>Copied for each item, and never shown itself.</summary>
    [Serialized]
    internal Selectable m_Item = null!;

    private readonly List<string> m_Items = [];
    private bool m_IsShown = true;
    private int m_ActualIndex = -1;
    private Transform? m_OriginalParent;
    private Vector3 m_OriginalPosition;

    public event Action<string>? OnSelectionChanged;

    public string? SelectedItem { get; set; }

    /// <summary>-1 before anything has been chosen. Setting it tells listeners, but not those who added the items.</summary>
    public int SelectedIndex
    {
        get => m_ActualIndex;
        set => Select(value);
    }

    /// <param name="inItems">Come after those that are there.</param>
    /// <param name="inOutCallback">Hears the place of an item, among all, that the player clicks.</param>
    public void AddItems(IEnumerable<string> inItems, Action<int>? inOutCallback = null)
    {
        List<Button> buttons = [];
        foreach (var text in inItems)
        {
            var (index, item) = (m_Items.Count, m_Item.SceneObject.Instantiate(m_ItemContainer.SceneObject));
            item.IsActive = true;
            item.GetInChildren<Text>()?.Value = text;
            if (item.GetInChildren<Button>() is { } button)
            {
                buttons.Add(button);
                button
                    .Clicks.Subscribe(_ =>
                    {
                        Select(index);
                        inOutCallback?.Invoke(index);
                    })
                    .AddTo(this);
            }

            m_Items.Add(text);
        }

        foreach (var (i, button) in buttons.Index())
        {
            button.FindsNeighbours = false;
            (button.Up, button.Down) = (buttons.ElementAtOrDefault(i - 1), buttons.ElementAtOrDefault(i + 1));
        }
    }

    public void OnComboBoxClicked() => Show(!m_IsShown);

    protected override void Awake() => m_Item.SceneObject.IsActive = false;

    protected override void Start() => StartRoutine(MoveBelowTarget());

    protected override void Update()
    {
        if (m_OriginalParent.IsAlive())
        {
            m_Panel.Position = m_OriginalParent.TransformPoint(m_OriginalPosition);
        }
    }

    private IEnumerable<Wait> MoveBelowTarget()
    {
        yield return Wait.NextFrame;
        (m_OriginalParent, m_OriginalPosition) = (m_Panel.SceneObject.Parent?.Transform, m_Panel.LocalPosition);
        m_Panel.SceneObject.SetParent(m_TargetTransform.SceneObject);
        Show(false);
    }

    private void Select(int index)
    {
        if (index < 0 || index >= m_Items.Count)
        {
            return;
        }

        (m_ActualIndex, SelectedItem, m_ComboBoxText.Value) = (index, m_Items[index], m_Items[index]);
        OnSelectionChanged?.Invoke(m_Items[index]);
        Show(false);
        SceneObject.GetInChildren<Button>()?.Select();
    }

    private void Show(bool isShown)
    {
        if (m_IsShown == isShown)
        {
            return;
        }

        m_Panel.SceneObject.IsActive = m_IsShown = isShown;
        if (isShown)
        {
            m_Panel.SceneObject.GetInChildren<Button>()?.Select();
        }
    }
}
