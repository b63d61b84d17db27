using Services.Storage;

namespace Services.SaveData;

/// <summary>Counts the changes to an account's objects and files, so that two devices cannot overwrite each other unawares.</summary>
internal readonly struct ProfileVersion(Sql sql, long account)
{
    public int Current => (int)sql.Number($"SELECT profile_version FROM accounts WHERE id = {account}");

    /// <summary>Answers the new version; refuses if the caller expected another than the current one.</summary>
    public int Raise(int? expected = null)
    {
        var current = Current;
        if (expected is not null && expected != current)
        {
            throw new Refusal(
                PlayFabErrorCode.EntityProfileVersionMismatch,
                $"The profile is at version {current}, not {expected}."
            );
        }

        sql.Run($"UPDATE accounts SET profile_version = {current + 1} WHERE id = {account}");
        return current + 1;
    }
}
