namespace Engine.Input;

/// <summary>The control that the player chose for <paramref name="Wanted"/> already works <paramref name="Others"/>.</summary>
public sealed record BindingConflict(Binding Wanted, IReadOnlyList<Binding> Others);

/// <summary>
/// Waits for the player to press the control that an action is to have. That press reaches nobody else, and no action
/// works while the mapper listens. Escape gives up.
/// </summary>
public sealed class InputMapper(InputPlayer player)
{
    private const float DeliberateAbove = 0.6f;

    private readonly HashSet<Control> _heldFromBefore = [];
    private ControlMap _map = null!;
    private Binding _wanted;
    private Binding? _replaced;
    private BindingConflict? _conflict;

    /// <summary>The map has the new binding; it is not stored yet.</summary>
    public event Action<Binding>? Mapped;

    /// <summary>Nothing has changed yet: answer with <see cref="Replace"/> or <see cref="Stop"/>.</summary>
    public event Action<BindingConflict>? ConflictFound;

    public event Action? Canceled;

    public bool IsListening => player.Mapper == this;

    /// <param name="map">Its device is the one that is listened to.</param>
    /// <param name="actionId">What is to be bound.</param>
    /// <param name="replaced">The binding that the new one takes the place and scale of; null to add one.</param>
    /// <param name="scale">For an added binding, such as -1 for the key that walks backwards.</param>
    public void Start(ControlMap map, int actionId, Binding? replaced = null, float scale = 1)
    {
        (_map, _replaced, _conflict) = (map, replaced, null);
        _wanted = new Binding(player.Actions[actionId].Id, default, replaced?.Scale ?? scale);
        _heldFromBefore.Clear();
        _heldFromBefore.UnionWith(Control.AllOf(map.Definition.Device).Where(IsWorked));
        player.Mapper = this;
    }

    /// <summary>Settles the conflict: the other actions lose the control.</summary>
    public void Replace()
    {
        var conflict = _conflict ?? throw new InvalidOperationException("There is no conflict to settle.");
        Stop();
        _map.Bindings.RemoveAll(conflict.Others.Contains);
        Bind();
    }

    public void Stop()
    {
        _conflict = null;
        if (IsListening)
        {
            player.Mapper = null;
        }
    }

    internal void Listen()
    {
        if (player.Input.WasPressed(Key.Escape))
        {
            player.Input.SwallowPresses();
            Stop();
            Canceled?.Invoke();
            return;
        }

        _heldFromBefore.RemoveWhere(control => !IsWorked(control));
        var controls = Control.AllOf(_map.Definition.Device);
        if (controls.Where(control => IsCandidate(control) && IsWorked(control)).Take(1).ToList() is [var chosen])
        {
            Choose(chosen);
        }
    }

    private bool IsWorked(Control control) => Math.Abs(player.Read(control)) > DeliberateAbove;

    private bool IsCandidate(Control control) =>
        !_heldFromBefore.Contains(control)
        && control switch
        {
            { Kind: ControlKind.MouseAxis } => control == Control.WheelUp || control == Control.WheelDown,
            { IsStick: true } => control.Side == 0 && player.Actions[_wanted.ActionId].Kind != ActionKind.Button,
            _ => true,
        };

    private void Choose(Control control)
    {
        player.Input.SwallowPresses();
        Stop();
        _wanted = _wanted with { Control = control };
        var others = _map.Bindings.FindAll(other =>
            other.Control.Overlaps(control) && other != _replaced && other != _wanted
        );
        if (others.Count == 0)
        {
            Bind();
            return;
        }

        _conflict = new BindingConflict(_wanted, others);
        ConflictFound?.Invoke(_conflict);
    }

    private void Bind()
    {
        var place = _replaced is { } old ? _map.Bindings.IndexOf(old) : -1;
        if (place >= 0)
        {
            _map.Bindings.RemoveAt(place);
        }

        if (!_map.Bindings.Contains(_wanted))
        {
            _map.Bindings.Insert(place >= 0 ? place : _map.Bindings.Count, _wanted);
        }

        Mapped?.Invoke(_wanted);
    }
}
