/*
 * Reads and changes an entity's objects and files through the calling thread's BackendConnection.
 * Objects are read or written in one call, while a file upload spans several: InitiateFileUploads
 * opens it, then FinalizeFileUploads completes it or AbortFileUploads gives it up. Call runs each
 * request as its own background task, so start a later step from the resultCallback of the one
 * before it.
 */
using Backend.DataModels;

namespace Backend;

/// <summary>An entity's objects and files. Each change raises its profile version.</summary>
public static class PlayFabDataAPI
{
    public static void GetObjects(
        GetObjectsRequest request,
        Action<GetObjectsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// A profile version read before this call is out of date once it succeeds, so take the new one
    /// before the next change that depends on it.
    /// </summary>
    public static void SetObjects(
        SetObjectsRequest request,
        Action<SetObjectsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void GetFiles(
        GetFilesRequest request,
        Action<GetFilesResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// This only opens the upload. If a step before FinalizeFileUploads fails, the failure path
    /// should end it with AbortFileUploads.
    /// </summary>
    public static void InitiateFileUploads(
        InitiateFileUploadsRequest request,
        Action<InitiateFileUploadsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// After a ConnectionError the files may already be in place; check with GetFiles before
    /// aborting or starting over.
    /// </summary>
    public static void FinalizeFileUploads(
        FinalizeFileUploadsRequest request,
        Action<FinalizeFileUploadsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Meant for an upload still open; files that were finalized are removed with DeleteFiles
    /// instead.
    /// </summary>
    public static void AbortFileUploads(
        AbortFileUploadsRequest request,
        Action<AbortFileUploadsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void DeleteFiles(
        DeleteFilesRequest request,
        Action<DeleteFilesResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
