namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The place for services that only a developer's build has.</summary>
public sealed class GlobalDebugInstaller : ScopeInstaller;
