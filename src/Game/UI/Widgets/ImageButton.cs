namespace Trovanites.Game;

public partial class ImageButton : BaseButton;
