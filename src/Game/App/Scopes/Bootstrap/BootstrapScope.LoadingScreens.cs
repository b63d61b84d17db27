using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    partial void RegisterLoadingScreens(ScopeBuilder builder) => builder.Register<LoadingRoot>();
}
