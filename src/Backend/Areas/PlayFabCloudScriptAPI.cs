/*
 * Sends a request to run one of the title's functions through the current connection; a
 * ConnectionError leaves open whether it ran, so repeat only what tolerates running twice.
 */
using Backend.CloudScriptModels;

namespace Backend;

/// <summary>The title's own functions.</summary>
public static class PlayFabCloudScriptAPI
{
    public static void ExecuteFunction(
        ExecuteFunctionRequest request,
        Action<ExecuteFunctionResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
