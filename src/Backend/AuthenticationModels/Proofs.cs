namespace Backend.AuthenticationModels;

[Operation("Authentication/GetProofToken")]
public sealed class GetProofTokenRequest : IRequest<GetProofTokenResponse>
{
    /// <summary>Whom the proof is for: the name of the match's session.</summary>
    public string? Audience { get; set; }
}

public sealed class GetProofTokenResponse
{
    /// <summary>Tells who the caller is, for some minutes, and opens nothing.</summary>
    public string? ProofToken { get; set; }
    public DateTime TokenExpiration { get; set; }
}

[Operation("Authentication/ValidateEntityToken")]
public sealed class ValidateEntityTokenRequest : IRequest<ValidateEntityTokenResponse>
{
    /// <summary>A proof token. A token of a sign-in is refused: it must never leave its owner.</summary>
    public string? EntityToken { get; set; }
    public string? Audience { get; set; }
}

public sealed class ValidateEntityTokenResponse
{
    public EntityKey? Entity { get; set; }
    public string? MasterPlayerAccountId { get; set; }
}
