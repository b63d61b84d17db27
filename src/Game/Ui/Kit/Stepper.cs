using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>One of a few texts, stepped through by its arrows or by left and right. It goes round at the ends.</summary>
public sealed class Stepper : Choice
{
    [Serialized]
    internal Text _caption = null!;

    [Serialized]
    internal Button _previous = null!;

    [Serialized]
    internal Button _next = null!;

    /// <summary>Marks the place of the value along its parent.</summary>
    [Serialized]
    internal RectTransform _marker = null!;

    private int Count => Math.Max(1, Options.Count);

    protected override void Show(string chosen)
    {
        _caption.Value = chosen;
        _marker.AnchorMin = _marker.AnchorMin with { X = (float)Value / Count };
        _marker.AnchorMax = _marker.AnchorMax with { X = (Value + 1f) / Count };
    }

    protected override void Awake()
    {
        _previous.Clicks.Subscribe(_ => Step(-1)).AddTo(this);
        _next.Clicks.Subscribe(_ => Step(1)).AddTo(this);
    }

    protected override void OnClick() => Step(1);

    protected override bool OnMove(Direction direction)
    {
        if (direction is not (Direction.Left or Direction.Right))
        {
            return false;
        }

        Step(direction == Direction.Left ? -1 : 1);
        return true;
    }

    private void Step(int by)
    {
        if (IsInteractable)
        {
            Value = (Value + by + Count) % Count;
        }
    }
}
