namespace Services.Accounts;

/// <summary>What functions remember about an account. No client reads or writes it.</summary>
public sealed class PrivateValues
{
    private readonly Call _call;
    private readonly long _account;

    internal PrivateValues(Call call, long account) => (_call, _account) = (call, account);

    /// <summary>Null if there is no such value; setting null removes it.</summary>
    public string? this[string name]
    {
        get => _call.Sql.Text($"SELECT value FROM private_values WHERE account = {_account} AND name = {name}");
        set
        {
            if (value is null)
            {
                _call.Sql.Run($"DELETE FROM private_values WHERE account = {_account} AND name = {name}");
            }
            else
            {
                _call.Sql.Run($"INSERT OR REPLACE INTO private_values VALUES ({_account}, {name}, {value})");
            }
        }
    }
}
