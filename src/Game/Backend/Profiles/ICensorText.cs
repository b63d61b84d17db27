namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The profanity filter, for what other players have written.</summary>
public interface ICensorText
{
    string CensorText(string text);
}
