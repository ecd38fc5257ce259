/*
 * Calls functions on the server and hands status, error code, message and reply to a callback.
 * callCloudFunction checks the connection and starts callCloudCoroutine, which waits for the
 * answer and converts it. Most account operations test their arguments or the login, then go
 * through CallAccountFunction to the same coroutine. Their reply is an object with its own status
 * and message, so success has two levels: the call got through, and the function agreed. A null
 * reply leaves the status of the call in force. checkAccountIsNull goes by way of Run and auth
 * instead.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

public sealed partial class ParseAgent
{
    const int MissingObjectId = CloudError.MissingObjectId;

    public void callCloudFunction<T>(string cloudFuncName, Dictionary<string, object?>? dataIn, onPFCloudDelegate<T>? callback)
    {
        if (IsConnectionReachable) StartRoutine(callCloudCoroutine(cloudFuncName, dataIn, callback));
        else callback.Raise(PFCode.NO_CONNECTION, -1, "No Internet", default);
    }

    public IEnumerator<Wait> callCloudCoroutine<T>(string cloudFuncName, Dictionary<string, object?>? dataIn, onPFCloudDelegate<T>? callback)
    {
        using var call = new ServerCall(() => Cloud.Call(cloudFuncName, dataIn));
        yield return call.Answered;
        var (status, errorCode, message) = call.Outcome;
        T? reply = default;
        if (status == PFCode.SUCCESS)
        {
            if (ParseSetting.isLogging) Log.Info($"CloudCode=> Func Name: {cloudFuncName}, Result: {call.Answer}");
            // An answer that doesn't parse as T turns the success into PF_ERRORCODE with the
            // exception's message; the reply stays at its default and the error code is still the
            // call's.
            try { reply = call.Answer.To<T>(); }
            catch (JsonException e) { (status, message) = (PFCode.PF_ERRORCODE, e.Message); }
        }
        callback.Raise(status, errorCode, message, reply);
    }

    public void extendSessionToken(onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsUserLogin(callback)) return;
        CallAccountFunction("extendSessionToken", null, (status, errorCode, message, reply) =>
        {
            if (reply != null) (status, errorCode, message) = ReadStatus(reply);
            callback.Raise(status, errorCode, message);
        });
    }

    /// Success when nobody holds the login id.
    public void checkAccountIsNull(ParseAccountType type, string id, onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkCredentials(callback, "ID is null/empty", id)) return;
        // Set by the last lambda and read by the one before it, so the answer has to be taken in
        // before the callback runs. One holder or more gives LOGIN_CREDENTIAL_USED; at 0 the
        // status of the call itself is passed on, so a failed call doesn't look like a free id.
        int holders = 0;
        Run(() => auth.CheckAccountIsNull(ParseDefinition.convertParseTypeToString(type), id),
            (status, errorCode, message) => callback.Raise(holders > 0 ? PFCode.LOGIN_CREDENTIAL_USED : status, errorCode, message),
            answer => holders = answer.To<int>());
    }

    /// The kinds of login that a user has.
    public void checkAccountLinkage(string objectId, onPFCloudDelegate<List<string>>? callback)
    {
        // Each way out of this method brings a list, empty on failure, so callers needn't test for
        // null.
        if (string.IsNullOrEmpty(objectId)) { callback.Raise(PFCode.MISSING_CREDENTIAL, MissingObjectId, "User Id Field is Null", []); return; }
        CallAccountFunction("CheckAccountLinkage", new() { ["userId"] = objectId }, (status, errorCode, message, reply) =>
        {
            List<string> types = [];
            if (reply != null)
            {
                (status, errorCode, message) = ReadStatus(reply);
                // On success the field holds the list and no text, so the message that ReadStatus
                // made of it is cleared.
                if (status == PFCode.SUCCESS) (message, types) = ("", reply["message"].To<List<string>>() ?? []);
            }
            callback.Raise(status, errorCode, message, types);
        }, "checkAccountLinkage");
    }

    public void checkMergeAccount(string objectId, string facebookId, List<string> dataColumns, onPFCloudDelegate<JsonObject>? callback)
    {
        string missing = string.IsNullOrEmpty(objectId) ? "User Id is Null" : string.IsNullOrEmpty(facebookId) ? "Facebook Id is Null" : "";
        if (missing != "") { callback.Raise(PFCode.MISSING_CREDENTIAL, MissingObjectId, missing, null); return; }
        var parameters = new Dictionary<string, object?> { ["userId"] = objectId, ["facebookId"] = facebookId, ["columnDatas"] = dataColumns };
        CallAccountFunction("CheckAccountMerge", parameters, (status, errorCode, message, reply) =>
        {
            // Stays an empty object on failure, but becomes null when the message of a successful
            // reply is no object.
            JsonObject? data = [];
            if (reply != null)
            {
                // Casts the function's status to PFCode as it is, where ReadStatus would fold a
                // failure into CLOUDFUNC_ERROR; the error code stays that of the call.
                status = (PFCode)reply["status"].To<int>();
                if (status == PFCode.SUCCESS) data = reply["message"] as JsonObject;
                else message = reply["message"]?.ToString() ?? "";
            }
            callback.Raise(status, errorCode, message, data);
        }, "CheckAccountMerge.");
    }

    public void mergeAccount(string primaryId, string secondaryId, Dictionary<string, object?> newData, onPFDelegate? callback)
    {
        string missing = string.IsNullOrEmpty(primaryId) ? "Primary Id is Null" : string.IsNullOrEmpty(secondaryId) ? "Secondary Id is Null" : "";
        if (missing != "") { callback.Raise(PFCode.MISSING_CREDENTIAL, MissingObjectId, missing); return; }
        var parameters = new Dictionary<string, object?> { ["primaryId"] = primaryId, ["secondaryId"] = secondaryId, ["data"] = newData };
        CallAccountFunction("MergeAccount", parameters, (status, errorCode, message, reply) =>
        {
            if (reply != null) (status, message) = ((PFCode)reply["status"].To<int>(), reply["message"]?.ToString() ?? "");
            callback.Raise(status, errorCode, message);
        });
    }

    void CallAccountFunction(string function, Dictionary<string, object?>? parameters, onPFCloudDelegate<JsonObject> callback, string? loggedAs = null) =>
        StartRoutine(callCloudCoroutine<JsonObject>(function, parameters, (status, errorCode, message, reply) =>
        {
            if (reply != null && ParseSetting.isLogging) Log.Info("CloudCode=> Func Name: " + (loggedAs ?? function));
            callback(status, errorCode, message, reply);
        }));

    /// <summary>
    /// Zero is success, with -1 for no error code. Another number moves into the error code, so a
    /// status of 7 gives CLOUDFUNC_ERROR, 7 and the message.
    /// </summary>
    static (PFCode, int, string) ReadStatus(JsonObject reply)
    {
        int status = reply["status"].To<int>();
        string message = reply["message"]?.ToString() ?? "";
        return status == 0 ? (PFCode.SUCCESS, -1, message) : (PFCode.CLOUDFUNC_ERROR, status, message);
    }
}
