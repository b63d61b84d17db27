using Backend.CloudScriptModels;
using Newtonsoft.Json.Linq;

namespace Services.Functions;

internal static class FunctionCalls
{
    public static ExecuteFunctionResult Execute(Call call, ExecuteFunctionRequest request)
    {
        var name = Refusal.UnlessText(request.FunctionName, "FunctionName", 100);
        var parameter = request.FunctionParameter switch
        {
            null => [],
            JObject record => record,
            _ => throw Refusal.Invalid("FunctionParameter must be an object."),
        };
        call.Target = call.Accounts.GetOrCaller(request.Entity?.Id);
        call.Tags = request.CustomTags ?? call.Tags;
        return new() { FunctionName = name, FunctionResult = call.Functions.Run(call, name, parameter) };
    }
}
