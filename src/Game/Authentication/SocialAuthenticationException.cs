namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Signing in with the account of another provider has failed.</summary>
public class SocialAuthenticationException(string message, Exception? innerException = null)
    : Exception(message, innerException);
