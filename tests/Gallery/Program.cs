using Trovanites.Desktop;
using Trovanites.Gallery;

// dotnet run --project tests/Gallery                              all pages; tap the title for the next one
// dotnet run --project tests/Gallery -- --page particles ...      begins there; the other options are the game's
// dotnet run --project tests/Gallery -- sheet heroes/dog out.png  every animation of a figure in eight moments
// dotnet run --project tests/Gallery -- heroes ...                one hero after the other against a patient monster
// dotnet run --project tests/Gallery -- window MASK_INFO out.png  one window with sample data; without a file it stays to be tried
// dotnet run --project tests/Gallery -- pet 6 out.png             a pet's skill in twelve moments; without a file it goes on
// dotnet run --project tests/Gallery -- fairy out.png             fairies of each kind, and a tap on one
// dotnet run --project tests/Gallery -- prestige out.png          the way through a prestige, in six films: out-1.png to out-6.png
// dotnet run --project tests/Gallery -- burst out.png             a team burst
// dotnet run --project tests/Gallery -- fever out.png             an orb fever; without a file to be played
// dotnet run --project tests/Gallery -- mask 101 out.png          likewise a legendary mask's skill: its hero's number times 100, and 1 to 3
// dotnet run --project tests/Gallery -- sounds ORB                how loud, how bright and how distinct each sound with ORB in its name is; without a word all
// dotnet run --project tests/Gallery -- burst out.png --loud      also how loud the game is meanwhile; likewise for a fever, a prestige, ...
// dotnet run --project tests/Gallery -- store                     every call to the store, and what it answers; "backend" does it for accounts
// dotnet run --project tests/Gallery -- services                  logins, games service, other games and attribution, each of which can be made to answer, refuse, fail or stay silent
// dotnet run --project tests/Gallery -- system                    dialogs, reminders and what else the game asks of the system
// dotnet run --project tests/Gallery -- icon masks/dog-mask1 src/Desktop/Publish/icon.ico    draws the program's icon anew
// dotnet run --project tests/Gallery -- spare                     what the game keeps ready and doesn't need yet, each at a tap
if (args is ["spare", ..]) return ShowSpareParts.Run(args[1..]);
if (args is ["system", ..]) return SampleGame.Run("System", args[1..], static (_, file) => SampleGame.Photograph(VortilDemoScript.Build(), file));
if (args is ["services", ..]) return SampleGame.Run("Services", args[1..], static (_, file) => SampleGame.Photograph(ServicesDemo.Build(), file));
if (args is ["store", ..]) return SampleGame.Run("Store", args[1..], static (_, file) => SampleGame.Photograph(IAPDemoScript.Build(), file));
if (args is ["backend", ..]) return SampleGame.Run("Backend", args[1..], static (_, file) => SampleGame.Photograph(ParseDemoScript.Build(), file));
if (args is ["sounds", ..]) return MeasureSounds.Run(args.ElementAtOrDefault(1) ?? "");
if (args is ["mask", var skill, ..]) return ShowMaskSkill.Run(skill, args[2..]);
if (args is ["fairy", ..]) return ShowFairy.Run(args[1..]);
if (args is ["prestige", ..]) return ShowPrestige.Run(args[1..]);
if (args is ["burst", ..]) return ShowBurst.Run(args[1..]);
if (args is ["fever", ..]) return ShowFever.Run(args[1..]);
if (args is ["pet", var pet, ..]) return ShowPet.Run(pet, args[2..]);
if (args is ["window", var window, ..]) return ShowWindow.Run(window, args[2..]);
if (args is ["heroes", ..]) return CheckHero.Run(args[1..]);
if (args is ["icon", var picture, var icon]) return ProgramIcon.Write(picture, icon);
if (args is ["sheet", var figure, var file]) return ContactSheet.Write(figure, file);
string first = "";
if (args is ["--page", var name, ..]) (first, args) = (name, args[2..]);
return GameLoop.Run("Gallery", args, () => Pages.Open(first));
