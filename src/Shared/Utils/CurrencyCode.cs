namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Cash, gold, real money in cents, experience and season points. The backend knows them by these names.</summary>
public enum CurrencyCode
{
    Invalid = -1,
    CA,
    GO,
    RM,
    XP,
    CP,
}
