/// How an account operation ended: status, the server's own error code or -1, and a message.
global using onPFDelegate = System.Action<Trovanites.Game.PFCode, int, string>;
