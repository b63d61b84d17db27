namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>One of a list of options, by its index.</summary>
public sealed class DropDownSetting<TOption> : Setting<int>
{
    public required TOption[] Options { get; init; }

    /// <summary>The chosen option, or the nearest one if the stored index names none.</summary>
    public TOption GetCurrentValue() => Options[ValidateValue(Value.Value)];

    public override int ValidateValue(int value) => Math.Clamp(value, 0, Options.Length - 1);
}
