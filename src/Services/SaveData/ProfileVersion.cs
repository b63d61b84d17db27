using Services.Storage;

namespace Services.SaveData;

/// <summary>Counts the changes to an account's objects and files, so that two devices cannot overwrite each other unawares.</summary>
internal readonly struct ProfileVersion(Sql sql, long account)
{
    public int Current => (int)sql.Number($"SELECT profile_version FROM accounts WHERE id = {account}");

    /// <summary>Answers the new version; refuses if the caller expected another than the current one.</summary>
    public int Raise(int? expected = null) =>
        expected is null || expected == Current
            ? (int)
                sql.Number(
                    $"UPDATE accounts SET profile_version = profile_version + 1 WHERE id = {account} RETURNING profile_version"
                )
            : throw new Refusal(
                PlayFabErrorCode.EntityProfileVersionMismatch,
                $"The profile is at version {Current}, not {expected}."
            );
}
