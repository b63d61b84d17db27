using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The scope of the services that last from the boot to the end, whatever state the client is in.</summary>
public sealed class GlobalScope : InstallableScope
{
    /// <summary>Builds the scope and lets those go on who have waited for it.</summary>
    public GlobalLauncher Boot()
    {
        Build();
        Container.Resolve<LazyResolver>().NotifyStateLoaded<GlobalLauncher>(Container);
        return Container.Resolve<GlobalLauncher>();
    }
}
