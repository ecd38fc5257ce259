/*
 * Connects RulesHost's Warn and Text to the game's log and language as a module initializer, which
 * the runtime runs before other code of the module.
 */
using System.Runtime.CompilerServices;

namespace Trovanites.Game;

static class RulesSetup
{
#pragma warning disable CA2255   // only our own programs use this library, and none may forget this
    [ModuleInitializer]
    internal static void Connect() => (RulesHost.Warn, RulesHost.Text) = (Log.Warning, Language.Get);
}
