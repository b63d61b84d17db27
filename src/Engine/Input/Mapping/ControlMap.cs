namespace Engine.Input;

/// <summary>A player's bindings for one kind of device, in one category and layout. All gamepads share theirs.</summary>
public sealed class ControlMap
{
    internal ControlMap(MapDefinition definition)
    {
        Definition = definition;
        LoadDefaults();
    }

    public MapDefinition Definition { get; }
    public bool IsEnabled { get; set; } = true;

    /// <summary>In the order of their importance for each action: a prompt shows the first.</summary>
    public List<Binding> Bindings { get; } = [];

    /// <summary>The model of gamepad that the bindings were last imported for.</summary>
    internal Guid HardwareGuid { get; set; }

    public List<Binding> BindingsOf(int actionId) => Bindings.FindAll(binding => binding.ActionId == actionId);

    public void LoadDefaults() => Replace(Definition.Bindings);

    internal void Replace(IEnumerable<Binding> bindings)
    {
        Bindings.Clear();
        Bindings.AddRange(bindings);
    }
}
