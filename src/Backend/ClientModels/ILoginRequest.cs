namespace Backend.ClientModels;

/// <summary>What all ways of signing in have in common.</summary>
public interface ILoginRequest
{
    /// <summary>The connection's if left out.</summary>
    string? TitleId { get; set; }
    bool? CreateAccount { get; }
}
