using Backend;
using Backend.ClientModels;
using Backend.CloudScriptModels;
using Newtonsoft.Json.Linq;
using Services;

namespace Support;

/// <summary>A signed-in player who calls the services over HTTP and waits for each answer.</summary>
public sealed class TestPlayer(TestServices services, BackendConnection connection, LoginResult login)
{
    public BackendConnection Connection => connection;
    public LoginResult Login => login;
    public string PlayFabId => login.PlayFabId!;
    public string EntityId => login.EntityToken!.Entity!.Id!;

    /// <exception cref="CallFailedException">The services refused.</exception>
    public TResult Call<TResult>(IRequest<TResult> request)
        where TResult : class => connection.CallAsync(request).GetAwaiter().GetResult();

    /// <summary>The code with which the request is refused, or Success.</summary>
    public PlayFabErrorCode Try<TResult>(IRequest<TResult> request)
        where TResult : class
    {
        try
        {
            Call(request);
            return PlayFabErrorCode.Success;
        }
        catch (CallFailedException refusal)
        {
            return refusal.Error.Error;
        }
    }

    /// <summary>Runs a cloud function and answers its result.</summary>
    public JToken? Execute(string function, object? parameter = null) =>
        Call(new ExecuteFunctionRequest { FunctionName = function, FunctionParameter = parameter }).FunctionResult;

    /// <summary>The code with which a cloud function refuses, or Success.</summary>
    public PlayFabErrorCode TryExecute(string function, object? parameter = null) =>
        Try(new ExecuteFunctionRequest { FunctionName = function, FunctionParameter = parameter });

    /// <summary>Reads or changes the account from inside the services.</summary>
    public T Inside<T>(Func<Call, T> errand) => services.Inside(PlayFabId, errand);

    /// <inheritdoc cref="Inside{T}"/>
    public void Inside(Action<Call> errand) =>
        Inside(call =>
        {
            errand(call);
            return 0;
        });
}
