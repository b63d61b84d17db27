/*
 * Wraps an operation's answer under the lower-case JSON names given here. When WireJson writes
 * one, members that are null are left out, so a failure carries no "data" key.
 */
using Newtonsoft.Json;

namespace Backend;

/// <summary>What stands around every answer: the data, or the error.</summary>
public sealed record Envelope<TResult>
    where TResult : class
{
    [JsonProperty("code")]
    public int Code { get; init; }

    [JsonProperty("status")]
    public string? Status { get; init; }

    [JsonProperty("data")]
    public TResult? Data { get; init; }

    [JsonProperty("error")]
    public string? Error { get; init; }

    [JsonProperty("errorCode")]
    public int? ErrorCode { get; init; }

    [JsonProperty("errorMessage")]
    public string? ErrorMessage { get; init; }
}
