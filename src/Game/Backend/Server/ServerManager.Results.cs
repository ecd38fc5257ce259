using System.Text.Json.Nodes;

namespace Trovanites.Game;

public sealed partial class ServerManager
{
    public enum ResultStatus { SUCCESS, FAILED, SERVER_DATA_NEWER }

    /// A failure on the game's side of the wire. `code` is the backend's own, or -1.
    public sealed record Error(PFCode status, int code, string message);

    /// How a player action ended. `error` is missing when the server answered.
    public sealed record PlayerActionResult(PlayerActionStatus status, string action, object? data, Error? error = null, JsonNode? value = null)
    {
        public bool isSuccess => status == PlayerActionStatus.SUCCESS;
        public string ToErrorString() => error == null ? status.ToString() : $"{error.message} [PA.{(int)error.status}.{error.code}]";
        public T Read<T>() where T : new() => value.To<T>() ?? new();
    }

    /// How a plain cloud call or the synchronisation of the run ended.
    public sealed record Result(ResultStatus status, Error? error = null, JsonNode? value = null)
    {
        public bool isSuccess => status == ResultStatus.SUCCESS;
        public string ToErrorString() => error == null ? status.ToString() : $"{error.message} [SVR.{(int)status}.{(int)error.status}.{error.code}]";

        public override string ToString() => isSuccess || error == null
            ? $"status : {status}, value : {value}"
            : $"status : {status}, error.status : {error.status}, error.code : {error.code}, error.message : {error.message}, value : {value}";
    }

    /// An answer of a known type.
    public sealed record Result<T>(bool isSuccess, T? value, Error? error = null)
    {
        public override string ToString() => isSuccess || error == null
            ? $"isSuccess : {isSuccess}, value : {value}"
            : $"isSuccess : {isSuccess}, error.status : {error.status}, error.code : {error.code}, error.message : {error.message}";
    }
}
