namespace Game.Tests.Examples;

/// <summary>What one peer's player has been told. It stands for any service of a match's scope.</summary>
internal sealed class ExampleAlerts
{
    private readonly List<string> _shown = [];

    public IReadOnlyList<string> Shown => _shown;

    public void Show(string alert) => _shown.Add(alert);
}
