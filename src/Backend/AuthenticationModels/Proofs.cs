namespace Backend.AuthenticationModels;

[Operation("Authentication/GetProofToken")]
public sealed class GetProofTokenRequest : IRequest<GetProofTokenResponse>
{
    /// <summary>Whom the proof is for: the name of the match's session.</summary>
    public string? Audience { get; set; }
}

public sealed class GetProofTokenResponse
{
    /// <summary>Tells its audience, for some minutes, who the caller is and what he owns. It changes nothing.</summary>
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

    /// <summary>What he owns: the match needs the levels of his gear, and his side jobs.</summary>
    public List<ClientModels.ItemInstance>? Inventory { get; set; }
}
