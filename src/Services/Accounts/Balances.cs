namespace Services.Accounts;

/// <summary>An account's virtual currencies.</summary>
public sealed class Balances
{
    private readonly Call _call;
    private readonly long _account;

    internal Balances(Call call, long account) => (_call, _account) = (call, account);

    public int this[string currency] =>
        (int)_call.Sql.Number($"SELECT amount FROM balances WHERE account = {_account} AND currency = {currency}");

    /// <summary>Every currency of the title, and any other that the account has held.</summary>
    public Dictionary<string, int> All()
    {
        var balances = _call
            .Sql.List(
                $"SELECT currency, amount FROM balances WHERE account = {_account}",
                row => (row.Text(0), row.Int(1))
            )
            .ToDictionary();
        foreach (var currency in _call.Functions.Currencies)
        {
            balances.TryAdd(currency, 0);
        }

        return balances;
    }

    /// <summary>Pays or, with a negative amount, charges, and answers the new balance. It stops at the largest 32-bit number.</summary>
    /// <exception cref="Refusal">The balance would fall below zero.</exception>
    public int Add(string currency, long amount)
    {
        var balance = int.CreateSaturating((Int128)this[currency] + amount);
        if (balance < 0)
        {
            throw new Refusal(PlayFabErrorCode.InsufficientFunds, $"There is not enough {currency}.");
        }

        _call.Sql.Run($"INSERT OR REPLACE INTO balances VALUES ({_account}, {currency}, {balance})");
        return balance;
    }
}
