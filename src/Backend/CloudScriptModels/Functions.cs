/*
 * Runs a named function on the backend for an entity and brings back what it returned. A call can
 * succeed while the function fails, so look at Error before using FunctionResult.
 */
using Newtonsoft.Json.Linq;

namespace Backend.CloudScriptModels;

[Operation("CloudScript/ExecuteFunction")]
public sealed class ExecuteFunctionRequest : IRequest<ExecuteFunctionResult>
{
    public EntityKey? Entity { get; set; }
    public string? FunctionName { get; set; }
    public object? FunctionParameter { get; set; }
    public bool? GeneratePlayStreamEvent { get; set; }
    public Dictionary<string, string>? CustomTags;
}

public sealed class ExecuteFunctionResult
{
    public string? FunctionName { get; set; }

    /// <summary>Dates are still text in it, and whole numbers exact.</summary>
    public JToken? FunctionResult { get; set; }
    /// <summary>
    /// Explains a missing result: the function may have run and returned more than the answer can
    /// carry.
    /// </summary>
    public bool? FunctionResultTooLarge { get; set; }
    public FunctionExecutionError? Error { get; set; }
}

public sealed class FunctionExecutionError
{
    public string? Error { get; set; }
    public string? Message { get; set; }
}
