namespace Legacy.Online.Matchmaking;

/// <summary>The caller's record of a request: its routine fills it, and has then completed it.</summary>
public class NMMResultHolder
{
    public bool m_Completed;
    public bool m_Failed;

    public void Clear() => m_Completed = m_Failed = false;
}

public sealed class NMMRegisterServerResultHolder : NMMResultHolder
{
    public string m_LobbyId = "";
}

public sealed class NMMRedeemTicketResultHolder : NMMResultHolder
{
    public bool m_IsValid;
    public string m_Team = "";
    public string m_Map = "";
    public int m_RoundCounter;
    public int m_MapIndex;
    public string m_GameMode = "";

    /// <summary>Whether the lobby said which map and round come next.</summary>
    public bool m_ExtraSet;
}

public sealed class NMMGetMatchmakeStatusResult
{
    public NMMLobbyInfoResponseData ResponseData = new();
    public readonly NMMResultHolder ResultHolder = new();
}

public sealed class NMMRematchGetResultHolder
{
    public readonly NMMRematchGetResponseData ResponseData = new();
    public readonly NMMResultHolder ResultHolder = new();
}

public sealed class NMMSessionTokenHolder
{
    public string SessionToken = "";
}
