namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The launcher of the global state, by which that state is known to the lazy resolver.</summary>
public sealed partial class GlobalLauncher;
