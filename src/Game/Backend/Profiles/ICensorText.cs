namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The profanity filter, as far as names need it.</summary>
public interface ICensorText
{
    string CensorText(string text);
}
