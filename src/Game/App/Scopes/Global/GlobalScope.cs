namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The scope of the services that last from the boot to the end, whatever state the client is in.</summary>
public sealed class GlobalScope : InstallableScope;
