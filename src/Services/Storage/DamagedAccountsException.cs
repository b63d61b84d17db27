namespace Services.Storage;

internal sealed class DamagedAccountsException(string file, Exception cause)
    : Exception($"{file} is damaged. {cause.Message}", cause);
