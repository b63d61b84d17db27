/*
 * Gives names to error numbers that the backend defines, so the values must not be renumbered. A
 * variable of this type can also hold a number that has no name here, so a switch needs a default
 * case.
 */
namespace Backend;

/// <summary>The backend's documented error numbers.</summary>
public enum PlayFabErrorCode
{
    /// <summary>
    /// Also the default value: a PlayFabError whose code was never set reads as Success.
    /// </summary>
    Success = 0,
    Unknown = 1,
    InvalidParams = 1000,
    AccountNotFound = 1001,
    ItemNotFound = 1047,
    ItemNotOwned = 1048,
    WrongVirtualCurrency = 1052,
    WrongPrice = 1053,
    InsufficientFunds = 1059,
    NotAuthorized = 1089,
    StoreNotFound = 1221,
}
