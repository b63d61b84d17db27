namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The providers that serve on this platform: at most one for each method, and always one for guests.</summary>
public sealed class AuthenticatorFactory
{
    private readonly OrderedDictionary<AuthMethod, IAuthenticate> _table = [];

    public AuthenticatorFactory(IReadOnlyList<IAuthenticate> authenticators)
    {
        foreach (var authenticator in authenticators.Where(each => each.IsValidOnCurrentPlatform()))
        {
            var method = authenticator.GetAuthMethod();
            if (!_table.TryAdd(method, authenticator))
            {
                throw new InvalidOperationException(
                    $"Only one authenticator may be valid per type, but found a duplicate: {method} - {authenticator}"
                );
            }
        }

        if (!_table.ContainsKey(AuthMethod.DeviceId))
        {
            throw new InvalidOperationException("There must always be a valid authenticator with type DeviceId");
        }
    }

    public IAuthenticate GetAuthenticator(AuthMethod method) =>
        _table.GetValueOrDefault(method)
        ?? throw new InvalidOperationException($"Unknown {nameof(AuthMethod)}: {method}");

    /// <summary>The ways of signing in that this machine offers, besides playing as a guest.</summary>
    public AuthMethod[] GetAvailableAuthMethods() => [.. _table.Keys.Where(method => method != AuthMethod.DeviceId)];

    public IEnumerable<IAuthenticate> GetValidAuthenticators() => _table.Values;
}
