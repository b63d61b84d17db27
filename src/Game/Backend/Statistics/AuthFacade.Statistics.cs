using Engine.Async;
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class AuthFacade
{
    // The statistics call through this gateway, so it cannot be given them when it is made.
    [Inject]
    private readonly Scope _statisticsScope = null!;

    partial void RecordLastLoginTime(AuthenticationOutput login) =>
        _statisticsScope.Resolve<PlayFabStatisticsFacade>().SaveLastLoginTime(login.LastLoginTime).Forget();
}
